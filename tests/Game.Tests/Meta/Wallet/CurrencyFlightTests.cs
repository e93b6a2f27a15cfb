using System.Numerics;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Core.Pools;
using Tilewind.Meta.Wallet.Flights;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Tests.Meta.Wallet;

public class CurrencyFlightTests
{
    [Theory]
    [InlineData(0, 15, 1)]
    [InlineData(7, 15, 7)]
    [InlineData(12, 15, 15)]
    [InlineData(12, 5, 10)]
    public void The_number_of_icons_stays_within_its_limits(int amount, int replacement, int icons) => Assert.Equal(
        icons, new CurrencyFlightSettings { UpperCountLimit = 10, UpperCountClampReplacement = replacement }.ClampCount(amount));

    [Fact]
    public void Offset_paths_meet_at_their_end()
    {
        var settings = new CurrencyFlightSettings { RouteSettings = new() { UseFixedOffset = true, FixedOffset = new(10, 0) } };

        Vector3[] path = settings.ModifyOffsetPositions(new Vector3[5], renderIndex: 2);

        Assert.Equal([20, 16.67, 13.33, 10, 0], path.Select(static point => Math.Round(point.X, 2)));
    }

    [Theory]
    [InlineData(400, float.MaxValue, 0)]
    [InlineData(200, 400, 0.4f)]
    [InlineData(150, 200, 0)]
    [InlineData(50, 200, 0.2f)]
    public void A_group_delay_comes_where_the_order_crosses_a_boundary(int order, float previousOrder, float delay)
    {
        var flights = new CurrencyFlights { PrioritiesGroupDelays = [new(300, 0.4f), new(100, 0.2f)] };

        Assert.Equal(delay, flights.GetGroupDelay(order, previousOrder));
    }

    [Theory]
    [InlineData(4, new[] { -50f, 50, -50, 50 })]
    [InlineData(5, new[] { -100f, 0, 100, -50, 50 })]
    [InlineData(7, new[] { -100f, 0, 100, -50, 50, -50, 50 })]
    public void Floating_amounts_leave_no_item_alone_on_the_last_line(int count, float[] places)
    {
        using TestStage stage = new();
        var texts = stage.Wired<CurrenciesAmountFloatingTexts>();

        Assert.Equal(places, Enumerable.Range(0, count).Select(index => texts.GetItemPosition(index, count).X));
    }

    [Theory]
    [InlineData("icons", "started 3", "hit 0/3", "hit 1/3", "hit 2/3", "ended")]
    [InlineData("instance", "started 3", "hit 1/1", "ended")]
    [InlineData("hidden", "started 3", "hit 0/0", "ended")]
    [InlineData("forced early", "started 3", "ended")]
    [InlineData("blocked", "ended")]
    public void A_flight_reports_its_landings_ends_once_and_leaves_nothing_behind(string kind, params string[] reports)
    {
        using TestStage stage = new();
        AddPath(stage, "path").Init(() => kind == "blocked");
        var icons = new Icons(stage);
        List<string> heard = [];
        var command = new AnimateCurrencyCommand();
        command.Init(
            "bomb", icons, new() { UpperCountLimit = 5, HideCurrencyIcon = kind == "hidden" }, "path", count: 3,
            (_, amount, _) => heard.Add($"started {amount}"),
            _ => heard.Add("ended"),
            (_, index, total, _) => heard.Add($"hit {index}/{total}"),
            effectRenderer: null,
            groupDelay: 0);
        if (kind != "icons")
            command.SetInstanceBased(new SceneObject("Reward", icons.Parent), new InstanceBasedCurrencyFlightSettings());

        if (kind == "forced early")
            command.ForceComplete();

        command.Execute(new IncrementalContext());
        stage.Run(2);

        Assert.Equal(reports, heard);
        Assert.True(command.Completed);
        Assert.DoesNotContain(icons.Parent.Children, static child => child.SceneObject.ActiveSelf);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_earlier_holder_of_a_path_serves_again_when_the_later_one_is_gone()
    {
        using TestStage stage = new();
        TransformDrivenPathHolder hud = AddPath(stage, "coins");
        TransformDrivenPathHolder modal = AddPath(stage, "coins");
        Assert.Same(modal, TransformDrivenPathsRegister.GetPathHolder("coins"));

        modal.SceneObject.DestroyNow();

        Assert.Same(hud, TransformDrivenPathsRegister.GetPathHolder("coins"));
    }

    [Fact]
    public void Flights_on_a_shared_bone_path_end_on_its_target_and_reuse_their_holders()
    {
        using TestStage stage = new();
        var ui = new UiBuilder();
        SceneObject template = ui.Root();
        Transform target = ui.Object(template, "Target", Vector2.Zero, new(300, 500)).Transform;
        template.Add<MultiBoneDrivenPathHolder>(paths =>
        {
            (paths._poolRoot, paths._sharedEndTarget) = (ui.Object(template, "Pool").Transform, target);
            paths._boneDrivenPathHolderTemplate = ui.BonePath(template, "Path", bend: 0.3f);
        });
        var holder = Templates.Copy(template, stage.Canvas.Transform).Get<MultiBoneDrivenPathHolder>()!;

        foreach (Vector3 start in new Vector3[] { new(100, 100, 0), new(900, 200, 0) })
        {
            FollowingTransform flight = holder.GetFollowingTransformFromStartPosition(start);
            flight.Start(0.5f);
            Assert.Equal(0, Vector3.Distance(start, flight.Transform.Position), tolerance: 0.5);
            stage.Run(0.8);
            Assert.Equal(0, Vector3.Distance(holder._sharedEndTarget.Position, flight.Transform.Position), tolerance: 0.5);
            flight.Finish();
        }

        Assert.Single(holder._poolRoot.Children);
    }

    private static TransformDrivenPathHolder AddPath(TestStage stage, string uid) =>
        stage.Wired<CounterPathHolder>(holder => holder._transformDrivenPathUid = uid);

    private sealed class Icons : ICurrencyObjectProvider
    {
        private readonly GoPool _pool;

        public Icons(TestStage stage)
        {
            Parent = new SceneObject("Flying", stage.Canvas.Transform).Transform;
            _pool = new GoPool(new UiBuilder().Root(), Parent, quantity: 0);
        }

        public Transform Parent { get; }

        public SceneObject? GetCurrencyObject(string currencyUid) => _pool.Spawn();

        public SceneObject? GetImpactFx(SceneObject template) => null;
    }
}
