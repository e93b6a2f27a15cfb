/*
 * Names the tutorial config and, when its content is set up, passes the streak length to the
 * SdbTutorialContent found there.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>The page that explains the win-streak booster.</summary>
public class SdbTutorialModel(int totalWinsCount) : GenericTutorialModel
{
    /// <summary>
    /// At least 1, because SdbTutorialContent divides by it.
    /// </summary>
    private readonly int _totalWinsCount = Math.Max(totalWinsCount, 1);

    public override string ConfigName => SdbTutorialConfig.Name;

    public override void OnSetupContent(SceneObject content) => content.Get<SdbTutorialContent>()?.Setup(_totalWinsCount);
}
