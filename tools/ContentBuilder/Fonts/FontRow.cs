namespace Tilewind.ContentBuilder.Fonts;

/// <summary>A font that the game uses.</summary>
/// <param name="File">Its file among the restored packages.</param>
/// <param name="Sample">A letter by which a font of the system is chosen where packages cannot be restored.</param>
public sealed record FontRow(string File, string Sample);
