/*
 * Checks which wait condition class ActionWaitConditionFactory picks for a hit. The rows in Causes
 * pair damage flags and boost info with the expected class, and the test builds a hit from them
 * and compares the exact type.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Tests.Match3.Simulation;

public class WaitConditionTests
{
    /// <summary>
    /// Combined flags show the precedence: AutoMatch with Bomb waits as an auto match although the
    /// info is a BombInfo. UsableBoost without any info falls through to NotFrozenWaitCondition.
    /// </summary>
    public static TheoryData<DamageSource, IBoostInfo?, Type> Causes => new()
    {
        { DamageSource.AutoMatch | DamageSource.Bomb, new BombInfo(1, false), typeof(AutoMatchWaitCondition) },
        { DamageSource.MultiBomb, new BombInfo(1, false), typeof(BombWaitCondition) },
        { DamageSource.LineBreakerArrowVer, new LineBreakerInfo(1, default, default), typeof(LinebreakerWaitCondition) },
        { DamageSource.PropellerCombo, new PropellerInfo(1), typeof(PropellerWaitCondition) },
        { DamageSource.Dynamite, new WhirlpoolInfo(1, 0), typeof(WhirlpoolWaitCondition) },
        { DamageSource.UsableBoost | DamageSource.FireWorks, new FireWorksInfo(1), typeof(FireWorksWaitCondition) },
        { DamageSource.UsableBoost, null, typeof(NotFrozenWaitCondition) },
    };

    [Theory]
    [MemberData(nameof(Causes))]
    public void The_first_cause_of_a_hit_decides_what_its_action_waits_for(DamageSource source, IBoostInfo? info, Type condition)
    {
        HitWaitParams hit = new HitWaitParams(Coords.Zero, source, Coords.Zero).AddBoostInfo(info);

        Assert.IsType(condition, ActionWaitConditionFactory.Create(hit));
    }
}
