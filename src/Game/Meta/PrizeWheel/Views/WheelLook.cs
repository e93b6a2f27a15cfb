/*
 * Builds the object trees of the prize wheel, its prize templates and its odds card, and wires
 * them into their components. A screen calls PrizeFactory first and passes the result to Wheel and
 * Odds, so both show prizes from the same templates. Wheel takes its picture from WheelDisc and
 * hangs the slots on the part that turns. Slots and odds rows stay empty until the screen's
 * ShowPrizes supplies a deal.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>Builds prize wheels and the views of their prizes.</summary>
public static class WheelLook
{
    public static readonly GachaThemePreset Free = Preset("FFF6E0", "2FBFC0", "FFFFFF", "FB6A4C", "FFF0B4");
    public static readonly GachaThemePreset Paid = Preset("FFE9A8", "9A6CE8", "FFF0B4", "FFC444", "FFFFFF");

    /// <summary>
    /// Degrees per slot. GachaWheelPresenter divides the full turn by the limit it is given, and
    /// the screens pass the same SlotCount, so the slots' places and the stopping angles agree.
    /// </summary>
    private const float Sector = 360f / GachaManager.SlotCount;
    private const float PrizeSize = 150;
    private const float TimeWidth = 270;

    /// <summary>The picture of a wheel without prizes, in the free colours.</summary>
    /// <returns>The part that turns.</returns>
    public static Transform WheelDisc(
        this UiBuilder ui, SceneObject parent, float size, GachaThemeableView themeable, Vector2? at = null)
    {
        // What hangs on the disc turns; the rim, hub and pointer hang on the wheel and stand
        // still. Sizes are fractions of the wheel's: at 830 the pointer's centre is 381.8 above
        // the middle.
        SceneObject wheel = ui.Object(parent, "Wheel", new Vector2(size), at);
        SceneObject disc = ui.Object(wheel, "Disc", new Vector2(size));
        themeable.LightSectors = [ui.Icon(disc, "Light", "wheel-face", size)];
        themeable.DarkSectors = [ui.Icon(disc, "Dark", "wheel-sectors", size)];
        themeable.GlowSectors = [ui.Icon(disc, "Glow", "wheel-glow", size)];
        ui.Icon(disc, "Spokes", "wheel-spokes", size);
        ui.Icon(wheel, "Rim", "wheel-rim", size);
        themeable.ButtonGlows = [ui.Icon(wheel, "HubGlow", "wheel-hub-glow", size * 0.3f)];
        themeable.Buttons = [ui.Icon(wheel, "Hub", "wheel-face", size * 0.2f)];
        ui.Icon(wheel, "HubRing", "wheel-hub", size * 0.2f);
        ui.Icon(wheel, "Pinwheel", "pinwheel", size * 0.12f);
        ui.Icon(wheel, "Pointer", "wheel-pointer", size * 0.17f, new Vector2(0, size * 0.46f));
        // The pictures must be in the record by now, since Apply paints only what it finds there.
        themeable.Apply(Free);
        return disc.Transform;
    }

    /// <summary>A wheel with its slots, and below it the stop button and the countdown to the free spin.</summary>
    /// <param name="ui">Builds the objects.</param>
    /// <param name="parent">The panel that holds the wheel.</param>
    /// <param name="at">The wheel's centre.</param>
    /// <param name="stopAt">The stop button's height, seen from that centre.</param>
    /// <param name="themeable">Receives the pictures that change with the kind of spin.</param>
    /// <param name="factory">Makes the prizes in the slots.</param>
    public static GachaWheelPresenter Wheel(
        this UiBuilder ui, SceneObject parent, Vector2 at, float stopAt, GachaThemeableView themeable, PrizesGOFactory factory)
    {
        const float size = 830;
        // Prize centres lie 240.7 from the middle, so a view of 150 ends at about 316, inside the
        // radius of 415.
        const float slotRadius = size * 0.29f;
        SceneObject owner = ui.Object(parent, "PrizeWheel", new Vector2(size), at);
        Transform disc = ui.WheelDisc(owner, size, themeable);
        return owner.Add<GachaWheelPresenter>(wheel =>
        {
            (wheel._rotationHolder, wheel._factory) = (disc, factory);
            wheel._wheelItemHolders = [.. Enumerable.Range(0, GachaManager.SlotCount).Select(AddSlot)];

            // Both easings begin at the idle speed: their first slope times 270 degrees, over their time.
            (wheel._wheelRotationSpeed, wheel._wheelSlowRotationSpeed) = (300, 12);
            // The curve falls from 1, the start, to 0, the target. 3 × 270 / 2.7 and 2 × 270 / 1.8
            // both give 300 degrees per second, so slope, time, idle speed and
            // _minimumAngleToRotateBeforeFocusing must be changed together.
            wheel._winningWheelStopParams = new(new Curve(new CurveKey(0, 1, -3), new CurveKey(1, 0, 0)), 2.7f);
            wheel._losingWheelStopParams = new(new Curve(new CurveKey(0, 1, -2), new CurveKey(1, 0, 0)), 1.8f);
            // Coasting gives way to the easing over the first fifth of the time, 0.54 of 2.7
            // seconds: at a share of 0.1 each counts half. From 0.2 on the easing alone steers,
            // which lands the wheel on its target.
            wheel._decelerationBlendingCurve = Curve.Lines((0, 0), (0.2f, 1), (1, 1));

            wheel._spinningHolder = ui.Object(owner, "Spinning", new(534, 162), new(0, stopAt));
            wheel._spinButton = ui.MainButton(wheel._spinningHolder, "StopButton", "GACHA_STOP_BUTTON");
            wheel._cooldownHolder = ui.Object(owner, "Cooldown", new(800, 70), new(0, -486));
            wheel._cooldownHolder.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (20, Alignment.MiddleCenter));
            ui.Label(wheel._cooldownHolder, "Label", "GACHA_FREE_SPIN_IN", TextStyle.Lead);
            wheel._cooldownTimerText = ui.TimePlate(wheel._cooldownHolder, "Wait", "", TimeWidth);
            // The fixed size goes on the text's parent, so that the row does not shift as the
            // countdown's digits change.
            wheel._cooldownTimerText.Transform.Parent!.SceneObject.KeepSize(TimeWidth, 58);
        });

        // Slot 0 is at the top, under the pointer, and the rest follow clockwise: at 90 degrees
        // the sine is 1 and the cosine 0, so that slot would sit at (240.7, 0), on the right.
        Transform AddSlot(int slot)
        {
            (float sin, float cos) = float.SinCos(float.DegreesToRadians(Sector * slot));
            return ui.Object(
                disc.SceneObject, $"Slot{slot}", new Vector2(PrizeSize), new Vector2(sin, cos) * slotRadius).Transform;
        }
    }

    /// <summary>A factory with a template for every prize type. Its views are 150 units wide and high.</summary>
    public static PrizesGOFactory PrizeFactory(this UiBuilder ui, SceneObject parent)
    {
        SceneObject owner = ui.Object(parent, "Prizes", Vector2.Zero);
        // Keeps the templates out of sight; the factory makes its copies active under another
        // parent.
        owner.SetActive(false);
        return owner.Add<PrizesGOFactory>(factory => factory._templates =
        [
            AddPrize(ui, owner, GachaPrizeType.Regular, "coin"),
            AddPrize(ui, owner, GachaPrizeType.Premium, "gift"),
            AddPrize(ui, owner, GachaPrizeType.Booster, picture: null),
            AddPrize(ui, owner, GachaPrizeType.Life, "life"),
            AddPrize(ui, owner, GachaPrizeType.Moves, "extra-moves", valueMask: "+{0}"),
            AddPrize(ui, owner, GachaPrizeType.NoPrize, "wheel-blank"),
            AddPrize(ui, owner, GachaPrizeType.Other, "coin"),
        ]);
    }

    /// <summary>A card with the odds, hidden at first, and its button.</summary>
    public static (OddsPanel Panel, UiButton Button) Odds(
        this UiBuilder ui, SceneObject parent, PrizesGOFactory factory, Vector2 at)
    {
        var cell = new Vector2(196, 236);
        SceneObject card = ui.Piece(parent, "Odds", "row", new(904, 880), at).SceneObject;
        card.SetActive(false);
        ui.Label(card, "Title", "GACHA_ODDS_TITLE", TextStyle.Amount, new(760, 80), new(0, 356));
        ui.Recess(card, "Recess", new(816, 540), new(0, 24));
        // Four columns and two lines of cells take 784 by 472, within the recess of 816 by 540; a
        // ninth distinct prize would start a third line.
        SceneObject rows = ui.Object(card, "Rows", new(cell.X * 4, cell.Y * 2), new(0, 20));
        rows.Add<UiGrid>(grid => (grid.CellSize, grid.Limit, grid.LimitCount) = (cell, GridLimit.Columns, 4));

        // The template row hangs on the card and not on Rows, because OddsPanel.Setup destroys the
        // children of Rows.
        SceneObject row = ui.Object(card, "Chance", cell);
        row.SetActive(false);
        var item = row.Add<GachaOddsItem>(added =>
        {
            added._itemContainer = ui.Object(row, "Prize", new Vector2(PrizeSize), new(0, 40)).Transform;
            added._probability = ui.Value(row, "Percent", "", TextStyle.Heading, new(170, 56), new(0, -70));
        });
        return (
            card.Add<OddsPanel>(
                panel => (panel._gachaOddsItem, panel._oddsContainer, panel._factory) = (item, rows.Transform, factory)),
            ui.Button(card, "OddsOkButton", "GENERIC_OK", new(320, 112), new(0, -336), ButtonKind.Secondary));
    }

    /// <summary>
    /// The order must match the preset's parameters; hub and hubGlow become ButtonColor and
    /// ButtonGlow.
    /// </summary>
    private static GachaThemePreset Preset(string light, string dark, string glow, string hub, string hubGlow) =>
        new(Tint.Parse(light), Tint.Parse(dark), Tint.Parse(glow), Tint.Parse(hub), Tint.Parse(hubGlow));

    /// <summary>Without a picture, the view loads the one that the factory names.</summary>
    private static PrizeTemplate AddPrize(
        UiBuilder ui, SceneObject parent, GachaPrizeType type, string? picture, string valueMask = "{0}")
    {
        const float iconSize = 112;
        // Life and NoPrize get no value text, so GachaItemView.Setup returns at once for them, and
        // their icon is centred instead of raised by 14 to make room for the amount.
        bool hasAmount = type is not (GachaPrizeType.Life or GachaPrizeType.NoPrize);
        var place = new Vector2(0, hasAmount ? 14 : 0);
        SceneObject prize = ui.Object(parent, $"{type}", new Vector2(PrizeSize));
        prize.Add<GachaItemView>(view =>
        {
            view._mainHolder = ui.Object(prize, "Main");
            if (picture is null)
                view._asyncLoadableImage = ui.LoadedIcon(view._mainHolder, "Icon", iconSize, place);
            else
                ui.Icon(view._mainHolder, "Icon", picture, iconSize, place);

            if (type == GachaPrizeType.Other)
            {
                SceneObject card = view._buddyGiftCardHolder = ui.Object(prize, "GiftCard");
                view._buddyGiftRegularState = ui.Icon(card, "Regular", "gift-card-regular", 132, place).SceneObject;
                view._buddyGiftPremiumState = ui.Icon(card, "Premium", "gift-card-premium", 132, place).SceneObject;
            }

            // The amount hangs on the prize and not on Main, so it is not hidden when a gift card
            // replaces the main picture.
            if (hasAmount)
                (view._valueText, view._valueMask) =
                    (ui.Value(prize, "Amount", "", TextStyle.Counter, new(140, 60), new(0, -48)), valueMask);
        });
        return new PrizeTemplate { Type = type, Template = prize };
    }
}
