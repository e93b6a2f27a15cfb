/*
 * Builds the object tree of the wallet display in code and fills the authored fields of its
 * components. Build makes one root with two canvases: one for flights, which holds the fallback
 * score targets, the effects, the icon template, the floating texts and the drops, and one for the
 * scrim. Each Add helper creates one branch and returns its component or template, which Build
 * hands to UIWalletManager or its CurrenciesAnimator. The templates are left inactive, so they
 * stay unseen until copies of them are shown.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Effects.Overlays;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The wallet display: the canvas on which rewards fly, their icon, the scrim, and a path for every currency.</summary>
[Template(GenericResKeys.WalletHud)]
internal static class WalletTemplate
{
    private const float IconSize = 120;

    /// <summary>
    /// The targets of event scores while no event's button is there, counted from the middle of the top edge. A button takes over,
    /// as it is built later. The counters of the bars are built earlier, so their paths must not be listed here.
    /// </summary>
    private static readonly (string PathUid, Vector2 Place)[] s_scoreEnds =
    [
        (FlightPaths.EventScore, new(-456, -240)),
        (FlightPaths.CollectionScore, new(-246, -223)),
        (FlightPaths.RaceScore, new(-456, -420)),
        (FlightPaths.CompetitionScore, new(-456, -240)),
        (FlightPaths.TeamScore, new(-456, -600)),
        (FlightPaths.SweepstakesScore, new(-251, -277)),
        (FlightPaths.TriviaScore, new(456, -240)),
    ];

    /// <summary>The place of the bottom bar's card tab, counted from the middle of the bottom edge.</summary>
    private static readonly Vector2 s_cardsTab = new(432, 100);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject canvas = ui.Canvas(root, "Flights", CanvasOrder.Flights);
        // The targets have no size because just their position matters. For example, (-456, -240)
        // lies 456 units left of the middle and 240 below the top edge.
        foreach ((string pathUid, Vector2 place) in s_scoreEnds)
            ui.Anchored(canvas, pathUid, new Vector2(0.5f, 1), Vector2.Zero, place).AddFlightTarget(pathUid);

        Transform flying = ui.Object(canvas, "Flying").Transform;
        root.Add<OverlayEffectRenderer>(renderer => renderer._canvasTransform = ui.Object(canvas, "Effects").Transform);
        root.Add<UIWalletManager>(manager =>
        {
            // The scrim gets a canvas of its own under the root, so WalletScrim.SortFor can change
            // its order without moving the flying icons.
            manager._scrim = AddScrim(ui, root);
            manager._floatingTexts = AddFloatingTexts(ui, canvas);
            manager._droppableAnimator = AddDrops(ui, canvas);
            manager._cardsRewardAnimation = canvas.Add<CardsRewardAnimation>(cards =>
            {
                cards._collectionPositionHolder = (UiRect)ui.Anchored(canvas, "CardsTab", new Vector2(0.5f, 0), Vector2.Zero, s_cardsTab).Transform;
                // The argument cycles through -0.1, -0.15 and -0.2 as i % 3 runs through 0, 1 and
                // 2, so the twelve paths share three values, four paths to each.
                cards._cardFlyPathCurveHolders =
                    [.. Enumerable.Range(0, 12).Select(i => ui.BonePath(canvas, "CardPath", -0.1f - (i % 3 * 0.05f)))];
            });
            manager._currenciesAnimator = canvas.Add<CurrenciesAnimator>(animator =>
            {
                animator._settings = ReadSettings();
                animator._baseCurrencyPrefab = AddIcon(ui, canvas);
                animator._simulationCanvasTransform = flying;
            });
        });
        return root;
    }

    /// <summary>
    /// The class name doubles as the settings name, so renaming CurrencyFlights also changes what
    /// is looked up. Without a content folder the defaults apply: SettingsList is empty, and
    /// GetFlight falls back to DefaultSetting unless it is given an override.
    /// </summary>
    private static CurrencyFlights ReadSettings() => BuiltInContent.Folder is { } content
        ? SettingsReader.Read<CurrencyFlights>(content, nameof(CurrencyFlights))
        : new CurrencyFlights();

    private static SceneObject AddIcon(UiBuilder ui, SceneObject canvas)
    {
        UiImage image = ui.Icon(canvas, "FlyingCurrency", "coin", IconSize);
        SceneObject icon = image.SceneObject;
        // The template itself stays hidden; GenericFlyingCurrencyItem.OnSpawn activates an icon
        // when it is taken for a flight.
        icon.SetActive(false);
        icon.Add<GenericFlyingCurrencyItem>(item =>
        {
            item._spriteArrayAnimator = icon.Add<SpriteArrayAnimator>(frames =>
            {
                frames._image = image;
                frames._startFromRandomFrame = frames._useLoopsPerSecond = true;
                // One loop takes 1 / 1.6 = 0.625 seconds.
                frames._loopsPerSecond = 1.6f;
            });
            item._countText = ui.Value(icon, "Count", "", TextStyle.Counter, new(IconSize, 60));
            item._embeddedNumberText =
                ui.Value(icon, "Amount", "", TextStyle.Counter with { Size = 48 }, new(160, 60), new(0, -64));
        });
        return icon;
    }

    private static WalletScrim AddScrim(UiBuilder ui, SceneObject root)
    {
        // This order is just the initial one, as WalletScrim.SortFor replaces it according to the
        // screen.
        SceneObject canvas = ui.Canvas(root, "Scrim", CanvasOrder.Screen);
        UiImage cover = ui.Image(canvas, "Cover", null);
        cover.Color = LookColors.FrameEdge.WithAlpha(0.25f);
        // WalletScrim.Hide checks whether the cover is active, so a Hide before the first Show
        // does nothing.
        cover.SceneObject.SetActive(false);
        // This clip has no trigger of its own: Show activates the cover and rebinds the animator
        // to begin again from the main state.
        var fadeIn = new Clip(Animator.MainState, 0.2f, Tracks: [new(ClipSet.Root, PartValue.Alpha, [new(0, 0), new(0.2f, 1)])]);
        // The alpha reaches 0 after 0.25 seconds, half of HideSeconds, so the cover is already
        // invisible when WalletScrim.FadeOut deactivates it at 0.5 seconds.
        ClipTrack fadeOut = new(ClipSet.Root, PartValue.Alpha, [new(0, 1), new(WalletScrim.HideSeconds / 2, 0)]);
        // The clip must bear the name of the trigger that FadeOut sets. It lasts 1 second, twice
        // HideSeconds, so it has not ended when the cover is switched off.
        var hide = new Clip(WalletScrim.HideTrigger, WalletScrim.HideSeconds * 2, Tracks: [fadeOut]);
        // The component sits on the canvas and not on the cover, so it stays active while the
        // cover is off and can show it again.
        return canvas.Add<WalletScrim>(scrim =>
        {
            scrim._scrim = cover.SceneObject;
            scrim._scrimAnimator = cover.SceneObject.Add<Animator>(animator => animator.Clips = new ClipSet([], [fadeIn, hide]));
            scrim._scrimButton = cover.SceneObject.Add<UiButton>();
            scrim._scrimCanvas = canvas.Get<UiCanvas>()!;
        });
    }

    private static CurrenciesAmountFloatingTexts AddFloatingTexts(UiBuilder ui, SceneObject canvas)
    {
        SceneObject block = ui.Object(canvas, "FloatingTexts", Vector2.Zero);
        SceneObject item = ui.Icon(block, "Item", "coin", IconSize).SceneObject;
        ui.Value(item, "Amount", "", TextStyle.Counter, new(160, 60), new(0, -64));
        item.SetActive(false);
        return block.Add<CurrenciesAmountFloatingTexts>(texts =>
        {
            texts._itemTemplate = item;
            // The spacing exceeds both the 120 units of the icon and the 160 of its amount text,
            // so neighbours do not overlap at full scale.
            texts._itemsDistanceX = texts._itemsDistanceY = 170;
            // The item grows to full size in the first 8% of the curve, holds it, and shrinks to
            // nothing in the last 8%. At 0.04 the scale is 0.5.
            texts._scaleCurve = Curve.Lines((0, 0), (0.08f, 1), (0.92f, 1), (1, 0));
            texts._positionYCurve = Curve.Lines((0, 0), (1, 160));
        });
    }

    private static DroppableAnimator AddDrops(UiBuilder ui, SceneObject canvas)
    {
        SceneObject drops = ui.Object(canvas, "Drops", Vector2.Zero);
        // The drop template must be available before the wallet is built, because the
        // null-forgiving operator checks nothing at run time.
        SceneObject drop = Templates.Copy(Templates.Get(CurrencyDropTemplate.Name)!, drops.Transform, active: false);
        // The fields not set here keep the defaults of DroppableAnimator, such as the adjustable
        // counts of 1 and 12.
        return drops.Add<DroppableAnimator>(animator =>
            (animator._centerPosition, animator._baseCurrencyPrefab) = (drops.Transform, drop));
    }
}
