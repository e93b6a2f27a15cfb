namespace Tilewind.Ui.Modals.Generic;

/// <summary>One feature's page in the tutorial modal. Give it a name with a <see cref="DataAssetAttribute"/> class.</summary>
public sealed class GenericTutorialModalConfig
{
    /// <summary>The page; <see cref="TutorialPages"/> helps to make one.</summary>
    public SceneObject? ContentPrefab { get; init; }
}
