/*
 * Names the booster slots as the element for the base step, and lists the boosters that can't be
 * equipped as the parts without taps.
 */
using Tilewind.Levels.Starting;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the booster slots of the start-level modal.</summary>
public sealed class BoostersIntro : StartModalStep
{
    protected override string ElementType => TutorialElements.Boosters;

    protected override IEnumerable<SceneObject> FindPartsWithoutTaps(SceneObject highlighted) =>
        highlighted.GetAllInChildren<BoosterView>()
            .Where(static booster => !booster.CanBeEquipped)
            .Select(static booster => booster.SceneObject);
}
