/*
 * Checks how a score fills the milestone bar.
 */
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;

namespace Tilewind.Tests.Meta;

public sealed class SweepstakesProgressTests
{
    /// <summary>
    /// Each of three milestones is worth a third. Within one, the score is divided by the full
    /// goal, not by the distance from the last: 11 gives 1/3 + 11/20/3 = 0.517. Beyond the last
    /// goal the bar stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, 0.333f)]
    [InlineData(11, 0.517f)]
    [InlineData(20, 0.667f)]
    [InlineData(30, 1)]
    [InlineData(31, 1)]
    public void Each_milestone_fills_an_equal_share_of_the_bar(int score, float fill)
    {
        var data = new SweepstakesProgressbarWidgetData
        {
            Milestones = [new(null, null, Goal: 10), new(null, null, Goal: 20), new(null, null, Goal: 30)],
            TimeLeftGetter = static _ => TimeSpan.Zero,
        };

        Assert.Equal(fill, data.GetMilestoneRelatedProgress(score), tolerance: 0.001f);
    }
}
