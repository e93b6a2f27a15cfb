using System.Numerics;
using Tilewind.Levels.Screens;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Success;

/// <summary>The crown that a <see cref="ProfileCardWidget"/> puts on the upper right corner of its picture.</summary>
[Template(Match3ResKeys.ProfileCrown)]
internal static class ProfileCrownTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        ui.RankCrown(root, "Crown", 64, new Vector2(46, 54));
        return root;
    }
}
