using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Characters;

/// <summary>The penguin who flies by balloon, for every place that has no character of its own.</summary>
[Template(Name)]
internal static class LevelCharacterTemplate
{
    public const string Name = "DeduriSpine";

    private static readonly Vector2 s_size = new(232, 248);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        SkeletonView figure = root.Add<SkeletonView>(static view =>
        {
            view.Rig = BuiltInContent.Folder?.ReadRig("LevelPilot");
            view.StartClip = "Idle";
            view.CatchesPointer = false;
        });
        root.Add<SkeletonGraphicController>(controller => controller._skeletonGraphic = figure);
        return root;
    }
}
