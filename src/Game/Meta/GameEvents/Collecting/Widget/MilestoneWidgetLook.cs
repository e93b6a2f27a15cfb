/*
 * Builds the bar, the reward picture, the clouds and the showcase stage of a milestone widget, and
 * fills the fields of its score bar and reward controller with them. AddProgress is the entry: it
 * adds the controller to the widget, then AddReward, AddClouds and AddShowcase each fill their
 * share of its fields. The clips built here take their names and marks from the controller's
 * constants, so its triggers start them and its waits end with them.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Texts;
using Tilewind.Ui.Widgets.Triggers;
using Rewards = Tilewind.Meta.GameEvents.Collecting.Widget.CollectGameEventRewardController;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>Builds the parts that the widgets of the collection and the sweepstakes share.</summary>
internal static class MilestoneWidgetLook
{
    /// <summary>How much larger the reward is in the middle of the screen.</summary>
    private const float ShowcaseScale = 3;

    /// <summary>Large enough to cover any window from the widget's place.</summary>
    private static readonly Vector2 s_scrimSize = new(6000);

    /// <summary>The offset from the widget to the centre of the screen.</summary>
    private static readonly Vector2 s_showcase = new(0, -660);

    /// <summary>Adds a bar with the target on its left end and the reward on its right, and wires them to the widget.</summary>
    /// <param name="scorePath">The flight path that ends on the wanted thing.</param>
    public static void AddProgress(
        this UiBuilder ui,
        UnifiedGameEventWidget widget,
        SceneObject parent,
        float barWidth,
        Vector2 at,
        string scorePath,
        float iconSize = 112,
        string giftBoxPicture = "icon_giftbox")
    {
        // Puts the centres of target and reward 16 units beyond the bar's ends. For a bar of 400
        // that is 216 from its middle, so an icon of 112 overlaps the bar by 40.
        var toEnd = new Vector2((barWidth / 2) + 16, 0);
        ProgressBar bar = ui.Bar(parent, "Bar", barWidth, at, height: 58);
        UiImage scoreIcon = ui.Icon(parent, "Target", "", iconSize, at - toEnd);
        scoreIcon.Enabled = false;
        scoreIcon.SceneObject.AddFlightTarget(scorePath);

        UiText gain = ui.Value(parent, "Gain", "", TextStyle.Gold, new(170, 80), at + new Vector2(84 - toEnd.X, -50));
        widget._scoreBar = bar.SceneObject.Add<MilestoneScoreBar>(scoreBar =>
        {
            scoreBar._progressBar = bar;
            scoreBar._progressText = bar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
            scoreBar._simpleIncrementText = gain.SceneObject.Add<SimpleIncrementText>(pop => pop._text = gain);
        });

        // Only adds the controller; its Init still has to run, once the fields below are filled.
        Rewards rewards = widget._rewardController = widget.SceneObject.Add<Rewards>();
        rewards._scoreIcon = scoreIcon;
        // Serves both as the picture's resting parent and as the end of its flight back.
        SceneObject place = ui.Object(parent, "RewardPlace", new(iconSize), at + toEnd);
        AddReward(ui, rewards, place, iconSize, giftBoxPicture);
        AddClouds(ui, rewards, place);
        AddShowcase(ui, rewards, widget.SceneObject, place);
        widget._notifierWidget = ui.Notifier(place, at: new(48, 44), size: 44);
    }

    private static void AddReward(UiBuilder ui, Rewards rewards, SceneObject place, float size, string giftBox)
    {
        rewards._giftboxImageHolder = ui.Icon(place, "GiftBox", giftBox, size).SceneObject;
        // The picture has two levels because two things scale it: flights act on the holder, and
        // the animator's clips on the body. On one object they would overwrite each other's scale.
        SceneObject holder = ui.Object(place, "Reward", new(size));
        SceneObject body = ui.Object(holder, "Body");
        body.Add<UiGroup>();
        rewards._rewardImageHolder = (UiRect)holder.Transform;
        rewards._rewardIcon = ui.Icon(body, "Icon", "", size);
        rewards._rewardIcon.Enabled = false;
        TextStyle style = TextStyle.Counter with { Size = 36 };
        rewards._rewardAmount = ui.Value(body, "Amount", "", style, new(130, 50), new(0, size * -0.36f));
        // The ribbon is the amount itself, so hiding the ribbon hides the number.
        rewards._rewardRibbonObject = rewards._rewardAmount.SceneObject;
        // Sits on the animator's object, and the clips' marks call it by method name.
        rewards._eventCatcher = body.Add<AnimationEventCatcher>();
        rewards._rewardAnimator = body.Add<Animator>(static animator => animator.Clips = RewardClips());
    }

    private static void AddClouds(UiBuilder ui, Rewards rewards, SceneObject place)
    {
        const int points = 5;
        SceneObject root = ui.Object(place, "Clouds", Vector2.Zero);
        UiText amount = ui.Chip(root, "Cloud", "coin", "", new(170, 76));
        SceneObject cloud = amount.Transform.Parent!.SceneObject;
        // Serves only as a template: the controller activates its copies.
        cloud.SetActive(false);
        rewards._gameEventCloudRewardRoot = root.Transform;
        rewards._gameEventCloudRewardPrefab = cloud.Add<GameEventCloudReward>(added =>
            (added._rewardIcon, added._rewardAmount) = (cloud.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!, amount));
        // Gives the vertical offsets -120, -206, -292, -378 and -464. The step of 86 leaves 10
        // between clouds that are 76 high.
        rewards._cloudPoints = [.. Enumerable.Range(0, points).Select(row => Point(ui, root, new(-40, -120 - (row * 86))))];
    }

    private static void AddShowcase(UiBuilder ui, Rewards rewards, SceneObject widget, SceneObject place)
    {
        SceneObject stage = ui.Object(widget, "Showcase", Vector2.Zero, s_showcase);
        // Ordered above the top bar, so that the scrim and the picture cover it. It stays off
        // until PrepareScrimCanvas.
        rewards._scrimCanvas = stage.Add<UiCanvas>(static canvas =>
            (canvas.OverridesOrder, canvas.Order, canvas.Enabled) = (true, CanvasOrder.TopBar + 1, false));
        // The scrim is also the button, which is why a tap anywhere on it counts.
        rewards._scrimImage = ui.Image(stage, "CollectButton", null, s_scrimSize);
        rewards._scrimImage.Color = LookColors.FrameEdge.WithAlpha(0);
        rewards._collectRewardButton = rewards._scrimImage.SceneObject.Add<UiButton>();

        SceneObject caption = ui.Object(stage, "Caption", Vector2.Zero);
        // CaptionClips fades this object by its name, so the two names must stay the same.
        SceneObject parts = ui.Object(caption, "Parts", Vector2.Zero);
        parts.Add<UiGroup>();
        ui.Rays(parts, 1200);
        ui.Sparkles(parts, 300);
        ui.Label(parts, "Title", "GE_DAILYCOLLECT_GOAL_REACHED", TextStyle.Gold with { Size = 84 }, new(940, 130), new(0, 330));
        ui.Label(parts, "Hint", "GE_DAILYCOLLECT_TAP_TO_COLLECT", TextStyle.Tip with { Size = 46 }, new(900, 80), new(0, -340));
        rewards._textAnimator = caption.Add<Animator>(static animator => animator.Clips = CaptionClips());

        Transform bend = Point(ui, stage, new(250, 300));
        Transform middle = Point(ui, stage, Vector2.Zero);
        // Fly takes the scale of the last point, so this one enlarges the picture on its way out.
        middle.LocalScale = new Vector3(ShowcaseScale);
        rewards._transformsReachedShowcasePath = [bend, middle];
        // Passes the same bend on the way back and ends at the place's own scale.
        rewards._transformsNextShowcasePath = [bend, place.Transform];
        (rewards._delayBeforeStartImpact, rewards._delayBeforeStartGiftBoxFly) = (0.15f, 0.3f);
        (rewards._reachedGoalFlyDuration, rewards._nextGalFlyDuration, rewards._openingDuration) = (0.55f, 0.45f, 0.2f);
        rewards._scrimTargetAlpha = 0.72f;
    }

    private static Transform Point(UiBuilder ui, SceneObject parent, Vector2 at) =>
        ui.Object(parent, "Point", Vector2.Zero, at).Transform;

    /// <summary>
    /// The clip names are the controller's triggers and switches. Open ends at scale 0 and
    /// FreshAppear starts there, so the next reward can grow where the last one vanished.
    /// </summary>
    private static ClipSet RewardClips() => new(
        [],
        [
            Scaling(Rewards.StartImpact, Rewards.ReachedFlyStartMark, new(0, 1), new(0.12f, 1.3f), new(0.25f, 1)),
            Scaling(Rewards.Landing, null, new(0, 1), new(0.12f, 1.14f), new(0.35f, 1, Ease.OutBack)),
            Scaling(Rewards.Open, null, new(0, 1), new(0.08f, 1.2f), new(0.2f, 0)),
            Scaling(Rewards.FreshAppear, Rewards.BackFlyStartMark, new(0, 0), new(0.25f, 1, Ease.OutBack), new(0.45f, 1)),
            Scaling(Rewards.FinalImpact, Rewards.FinalImpactFinishedMark, new(0, 1), new(0.08f, 1.25f), new(0.2f, 1)),
        ]);

    /// <param name="mark">Raised when the clip ends.</param>
    private static Clip Scaling(string name, string? mark, params ClipKey[] keys)
    {
        const string call = nameof(AnimationEventCatcher.OnAnimationEventWithParameter);
        // The last key sets both the clip's length and the time of its mark, so there must be at
        // least one key, and they have to be in order of time. StartImpact thus ends, and raises
        // its mark, at 0.25 seconds.
        float seconds = keys[^1].At;
        return new Clip(name, seconds)
        {
            Tracks = [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)],
            Marks = mark is null ? [] : [new ClipMark(seconds, call, mark)],
        };
    }

    private static ClipSet CaptionClips()
    {
        const float seconds = 0.2f;
        // The main state holds the caption at alpha 0, so it is unseen until ShowCaption runs.
        return new ClipSet(
            ["Parts"], [Fade(Animator.MainState, 0, 0), Fade(Rewards.ShowCaption, 0, 1), Fade(Rewards.HideCaption, 1, 0)]);

        // Only the main state loops; the two fades run once.
        static Clip Fade(string name, float from, float to) => new(
            name, seconds, Loops: name == Animator.MainState, [new("Parts", PartValue.Alpha, [new(0, from), new(seconds, to)])]);
    }
}
