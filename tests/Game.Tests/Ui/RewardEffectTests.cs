/*
 * Tests the effects that go with rewards: bubble placement, sprite fades, the balance counter and
 * dropped coins. The bubble test is pure geometry; the others run a stage for set times and look
 * at texts, positions and completion counts. The counter tests share ShowCounter, which ties a
 * counter to the wallet of a PlayerRun, so that a transaction made in the test changes the balance
 * it shows. The coin test runs its coroutines through the Routines adapter.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine.Loop;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Values;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Tests.Player;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui;

public class RewardEffectTests
{
    /// <summary>
    /// Top lies towards higher y: at y 1900 the body would reach 1920 + 30 + 200 = 2150 of 2000, so
    /// Bottom is taken. Left puts the body on the higher-x side of the target: it is kept at x 100
    /// but refused at 900, where 920 + 30 + 400 = 1350 exceeds 1000. A sideways wish that does not
    /// fit gives way to Top or Bottom.
    /// </summary>
    [Theory]
    [InlineData(BubbleDirection.Top, 500, 1000, BubbleDirection.Top)]
    [InlineData(BubbleDirection.Top, 500, 1900, BubbleDirection.Bottom)]
    [InlineData(BubbleDirection.Bottom, 20, 50, BubbleDirection.Top)]
    [InlineData(BubbleDirection.Left, 100, 1000, BubbleDirection.Left)]
    [InlineData(BubbleDirection.Left, 900, 1000, BubbleDirection.Top)]
    [InlineData(BubbleDirection.Right, 100, 1900, BubbleDirection.Bottom)]
    public void A_bubble_takes_a_side_on_which_it_fits(BubbleDirection wanted, float x, float y, BubbleDirection taken)
    {
        var room = new Rect(0, 0, 1000, 2000);

        var placement = BubblePlacement.Find(new Rect(x, y, 20, 20), new Vector2(400, 200), room, wanted, gap: 30, tipClamp: 50);

        Assert.Equal(taken, placement.Direction);
        // Staying equal after a componentwise max, and below a min, means that no edge of the body
        // leaves the room.
        Assert.Equal(placement.Body.Min, Vector2.Max(placement.Body.Min, room.Min));
        Assert.Equal(placement.Body.Max, Vector2.Min(placement.Body.Max, room.Max));
        // The tip aims at the target's middle, x + 10, but keeps 50 from the room's sides: for x
        // 20 it stands at 50, not 30.
        if (taken is BubbleDirection.Top or BubbleDirection.Bottom)
            Assert.Equal(Math.Clamp(x + 10, 50, 950), placement.TipFoot.X);
    }

    [Fact]
    public void A_fade_of_no_sprites_completes()
    {
        using TestStage stage = new();
        int completions = 0;

        // With no sprite to fade, the callback must still come, or a caller waiting for it would
        // hang.
        new SpriteGroupAlphaTweener().TweenAlphaTo(0, 0.2f, () => completions++);
        stage.Run(0.3);

        Assert.Equal(1, completions);
    }

    [Fact]
    public void Amounts_that_come_during_the_last_hold_are_counted()
    {
        using TestStage stage = new();
        using var run = new PlayerRun(stage);
        BalanceIncrementAnimation counter = ShowCounter(stage, run);
        UiText number = counter._uiCurrencyComponent._number;
        int completions = 0;

        Earn(250);
        stage.Run(0.5);
        Assert.InRange(int.Parse(number.Text, CultureInfo.InvariantCulture), 1100, 1150);
        stage.Run(1.3);
        // The count has reached 1250 but the hold is still on, so no completion has come. The 40
        // earned now must extend this run: both calls pass a callback, yet one completion is
        // expected for the two.
        Assert.Equal(("1250", 0), (number.Text, completions));
        Earn(40);
        stage.Run(3);

        Assert.Equal(("1290", 1), (number.Text, completions));

        void Earn(int coins)
        {
            run.Wallet.TransactionController.MakeTransaction(new Transaction().Earn("regular", coins).SetIsHidden(true));
            counter.Animate(new CurrencyDictionary { ["regular"] = coins }, 0, onStart: null, () => completions++);
        }
    }

    [Fact]
    public void Endless_lives_show_their_time_and_are_not_counted()
    {
        using TestStage stage = new();
        using var run = new PlayerRun(stage);
        BalanceIncrementAnimation counter = ShowCounter(stage, run);

        counter.Animate(new CurrencyDictionary { ["life_inf"] = 480 }, 0, onStart: null, onComplete: null);
        stage.Run(0.5);

        // The amount is in minutes: 480 / 60 = 8 hours, put after the localized prefix.
        Assert.Equal("hours: 8", counter._uiCurrencyComponent._number.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dropped_coin_is_collected_once(bool isTapped)
    {
        using TestStage stage = new();
        var drop = stage.Show<GenericCurrencyDropable>(CurrencyDropTemplate.Name);
        int collected = 0;
        drop.StartDrop(new Routines(stage.Wired<SceneObjectDisabler>()), _ => collected++, 0, onlyOneCurrency: true);

        stage.Run(2);
        Assert.InRange(drop.Transform.LocalPosition.Y, -130, 0);
        if (isTapped)
            stage.Tap(drop);

        Assert.Equal(isTapped ? 1 : 0, collected);
        // An untapped coin collects itself during this second, while a tapped one must not be
        // counted again.
        stage.Run(1);
        Assert.Equal((1, false), (collected, drop.IsAlive()));
    }

    /// <summary>
    /// Lets a given component run the drop's coroutines; stopping a null routine does nothing.
    /// </summary>
    private sealed class Routines(Component owner) : ICoroutineExecutor
    {
        public Routine? StartCoroutine(IEnumerator routine) => owner.StartRoutine(routine);

        public void StopCoroutine(Routine? routine) => routine?.Stop();
    }

    /// <summary>
    /// The services are registered before RegisterContext, and the counter gets the context last,
    /// in Init, when it can find them.
    /// </summary>
    private static BalanceIncrementAnimation ShowCounter(TestStage stage, PlayerRun run)
    {
        var context = new IncrementalContext();
        context.AddServiceToRegister(StandIn.For<IWalletManager>(run.Wallet.Balance, run.Wallet.TransactionsDeltaPool));
        context.AddServiceToRegister(StandIn.For<IPlayerManager>(run.Players.PlayerInventory!));
        context.AddServiceToRegister<ILocalizationManager>(new PlainTexts { ["INF_LIVES_TIME_H"] = "hours:" });
        context.AddServiceToRegister(StandIn.For<IGameEventManager>());
        context.AddServiceToRegister(StandIn.For<IScreensBuilder>());
        context.AddServiceToRegister(new CurrencyIconsLoader(new StagePictures()));
        context.RegisterContext();
        var counter = stage.Wired<BalanceIncrementAnimation>();
        counter.Init(context);
        return counter;
    }
}
