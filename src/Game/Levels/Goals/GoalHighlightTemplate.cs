using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Goals;

/// <summary>Light that sweeps over the picture of the last open goal.</summary>
[Template(Name)]
internal static class GoalHighlightTemplate
{
    public const string Name = "GoalHighlight";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        UiImage picture = root.Add<UiImage>(static image => (image.KeepsRatio, image.CatchesPointer) = (true, false));
        root.Add<ShineEffectController>(shine => (shine._image, shine._pauseTime) = (picture, 0.5f));
        return root;
    }
}
