namespace Tilewind.Meta.Narrative;

/// <summary>A loaded speaker. <paramref name="Name"/> is the name of its template and its identity.</summary>
public sealed record CharacterData(string Name, SceneObject Go);
