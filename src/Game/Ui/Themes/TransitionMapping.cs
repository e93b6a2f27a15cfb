namespace Tilewind.Ui.Themes;

/// <summary>The template that a theme shows in place of that of a transition.</summary>
public readonly record struct TransitionMapping(string name, SceneObject themedPrefab);
