namespace Tilewind.Ui.Lists.NamedPools;

/// <summary>Prepares a new copy of a <see cref="Pool"/>.</summary>
public delegate void InitObject(SceneObject copy);
