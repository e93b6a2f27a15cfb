/*
 * Checks reward rows, multiplied amounts and counts towards a goal by the text that they show.
 * Each test shows its widget through one WidgetStage, which supplies the services, then sets it up
 * and moves the stage's time on before it reads the labels. Late sprites and hidden widgets let
 * the tests choose when things happen.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Ui;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;

namespace Tilewind.Tests.Ui.Widgets;

public sealed class CurrencyWidgetTests : IDisposable
{
    private readonly WidgetStage _ui = new();

    public void Dispose() => _ui.Dispose();

    [Theory]
    [InlineData(3, "x1 + x2 + x3")]
    [InlineData(4, "x1 + x2 / x3 + x4")]
    [InlineData(5, "x1 + x2 + x3 / x4 + x5")]
    public void A_reward_is_split_over_two_rows_and_skips_empty_amounts(int items, string expected)
    {
        UIRewardComponent reward = ShowReward();
        // The range starts at 0, so 3 items give the amounts 0, 1, 2 and 3; item0 must leave
        // neither a label nor a spare plus sign.
        reward.SetupReward(Enumerable.Range(0, items + 1).ToDictionary(static n => $"item{n}", static n => n));
        _ui.Stage.Step();

        Assert.Equal(expected, Read(reward));
    }

    [Fact]
    public void An_ordering_picks_and_sorts_the_items()
    {
        UIRewardComponent reward = ShowReward();
        // The ordering lacks shovel, so that item must vanish, and it puts regular first, whose
        // amount shows without an x.
        reward.SetupReward(new Dictionary<string, int> { ["bomb"] = 3, ["shovel"] = 1, ["regular"] = 100 }, ["regular", "bomb"]);
        _ui.Stage.Step();

        Assert.Equal("100 + x3", Read(reward));
    }

    [Fact]
    public void Of_two_overlapping_rewards_only_the_latest_shows()
    {
        Action deliverIcon = _ui.AddLateSprite("icon_bomb");
        UIRewardComponent reward = ShowReward();
        reward.SetupReward(new Dictionary<string, long> { ["bomb"] = 3 });
        reward.SetupReward(new Dictionary<string, long> { ["regular"] = 100 });
        // The bomb's icon arrives only after the second setup, so a late load must not bring x3
        // back.
        deliverIcon();
        _ui.Stage.Step(2);

        Assert.Equal("100", Read(reward));
    }

    [Fact]
    public void A_multiplied_amount_waits_until_it_is_shown_and_then_counts_up()
    {
        var amount = _ui.Show(static (ui, root) => ui.Currency<UICurrencyAnimatedComponent>(root, "Coins"));
        amount.SceneObject.SetActive(false);
        amount.SetupMultiplier(4);
        amount.Setup(null, "4000");
        _ui.Stage.Run(3);
        // 4000 divided by the multiplier 4 is the start value, and three seconds spent hidden must
        // not move it.
        Assert.Equal("1 000", amount._number.Text);

        amount.SceneObject.SetActive(true);
        _ui.Stage.Run(2.6);
        Assert.Equal("4 000", amount._number.Text);
    }

    [Theory]
    [InlineData(2, 5, true, 0.375, "Stop")]
    [InlineData(0, 100, false, 1, "Completed")]
    public void A_count_towards_a_goal_takes_time_by_its_size(int from, int to, bool isShort, double seconds, string trigger)
    {
        var count = _ui.Show(static (ui, root) => root.Add<UITextNumberIncrementationAnimation>(added =>
        {
            added._textsToAnimate = [ui.Text(root, "Held", "", 30)];
            (added._timeOfAnimation, added._animator) = (1, root.Add<Animator>());
        }));
        var states = new List<string>();
        count._animator!.StateEntered += states.Add;
        count.Setup(delay: 0, from, to, isShort, wasInsufficient: true);
        count.Animate();

        // The trigger must come within 0.05 seconds of the given time: for 0.375 it is absent at
        // 0.325 and the latest state at 0.425.
        _ui.Stage.Run(seconds - 0.05);
        Assert.DoesNotContain(trigger, states);
        _ui.Stage.Run(0.1);
        Assert.Equal(($"{to}", trigger), (count._textsToAnimate[0].Text, states[^1]));
    }

    /// <summary>
    /// Hidden rows are left out, so a single row gives no slash. The plus signs are labels of their
    /// own.
    /// </summary>
    private static string Read(UIRewardComponent reward) => string.Join(" / ", reward.Transform.Children
        .Where(static row => row.SceneObject.ActiveSelf)
        .Select(static row => string.Join(' ', row.SceneObject.GetAllInChildren<UiText>().Select(static label => label.Text))));

    private UIRewardComponent ShowReward() =>
        _ui.Show(static (ui, root) => ui.Rewards(root, "Reward", new Vector2(800, 400), twoRows: true, plusSigns: true));
}
