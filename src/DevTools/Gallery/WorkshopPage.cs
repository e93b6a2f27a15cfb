/*
 * Builds one gallery page that shows panels, text, clips and masks, skeletons, draw effects, a
 * small world scene and controls together. Show passes a part of the sheet to Build, which places
 * the backdrop and then runs the Add methods from the top of the panel to its bottom. These share
 * nothing but the sheet, and each places its row at fixed sheet coordinates. Inside a window or a
 * control, At places children relative to their parent instead. The button in the last row
 * destroys the root of the sheet.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;

namespace Tilewind.DevTools.Gallery;

/// <summary>A panel with every way of drawing at work.</summary>
internal static class WorkshopPage
{
    /// <summary>
    /// The strip in AddMasks takes these in turn and starts over after the last. The array must not
    /// be empty, since its length is the divisor of a modulo.
    /// </summary>
    private static readonly string[] s_pieces =
        ["piece_red", "piece_yellow", "piece_green", "piece_blue", "piece_purple", "piece_orange", "piece_white"];

    private static readonly string[] s_creatures = ["HenTile", "BeeTile", "MonkeyTile", "ToadTile", "SheepTile"];

    [GalleryPage("workshop")]
    public static void Show(GallerySheet sheet) => Build(sheet.Part("workshop"));

    private static void Build(GallerySheet sheet)
    {
        // Order matters here: the dimmer lies under the panel, and the ribbon, title and close
        // picture lie over the panel's upper edge at y = 230.
        sheet.Picture("dimmer", 540, 960, 1080);
        sheet.Panel("panel", 60, 230, 960, 1500);
        sheet.Panel("ribbon", 220, 168, 640, 130);
        sheet.Text("Workshop", 540, 227, 70, Ink.Title, room: 560);
        sheet.Picture("close", 998, 246, 118);

        AddTexts(sheet);
        AddMasks(sheet);
        AddCreatures(sheet);
        AddEffects(sheet);
        AddWorld(sheet);
        AddControls(sheet);
    }

    private static void AddTexts(GallerySheet sheet)
    {
        sheet.Panel("panel-inner", 124, 330, 832, 290);
        UiText wave = sheet.Text("Letters on the wind", 540, 386, 58, Ink.Green, room: 780);
        wave.SceneObject.Add<WaveLetters>();

        sheet.Paragraph(
            "Collect <sprite name=coin> <b><color=#8f4f12>20</color></b> and <size=130%><color=#e23f4c>win</color></size>"
            + " a <link=prize><color=#1a84cf>prize</color></link>! <i>Привет, мир.</i> 日本語の文字、你好世界。 안녕하세요 ⭐",
            150, 440, 780, 170, 36, Ink.Body);
    }

    private static void AddMasks(GallerySheet sheet)
    {
        // A strip that runs forever behind a window with round corners.
        SceneObject window = sheet.Place("window", 124, 644, 500, 130);
        // The radius of 60 is just under half the height of 130, so the window's ends are almost
        // half circles. The strip is a child of the window and so is cut by this clip.
        window.Add<UiClip>().Radius = 60;
        window.Add<UiImage>().Color = Tint.Parse("17697f");
        var strip = new SceneObject("strip", window.Transform);
        // Nine pieces stand 110 apart around the middle, from -440 to 440, and repeat red and
        // yellow after the seventh. With a width of 100 they reach 490 to each side. The window
        // reaches only 250, so even when the strip has moved 80 to the left, its right end at 410
        // leaves no gap.
        for (int i = 0; i < 9; i++)
        {
            UiImage piece = new SceneObject("piece", strip.Transform).Add<UiImage>();
            piece.Sprite = sheet.Find(s_pieces[i % s_pieces.Length]);
            piece.Rect.SizeDelta = new Vector2(100);
            piece.Rect.AnchoredPosition = new Vector2((i - 4) * 110, 0);
        }

        strip.Transform.LocalMoveBy(new Vector3(-80, 0, 0), 2).WithEase(Ease.InOutSine).Repeat(-1, LoopKind.BackAndForth);

        // Stripes within the shape of a picture.
        UiImage star = sheet.Picture("star", 720, 709, 150);
        star.SceneObject.Add<UiShapeMask>();
        // The offsets are -54, -18, 18 and 54, even around the middle. At 220 wide, the stripes
        // stick out of the star's 150 even when tilted, so the mask alone decides where they end.
        for (int i = 0; i < 4; i++)
        {
            UiImage stripe = new SceneObject("stripe", star.Transform).Add<UiImage>();
            stripe.Color = Tint.Parse("2cb5ea");
            stripe.Rect.SizeDelta = new Vector2(220, 16);
            stripe.Rect.AnchoredPosition = new Vector2(0, (i - 1.5f) * 36);
            stripe.Transform.LocalAngle = 20;
        }

        // A clock that fills up.
        UiImage clock = sheet.Picture("pinwheel", 872, 709, 130);
        clock.Mode = ImageMode.Filled;
        clock.Fill = ImageFill.Clockwise;
        clock.FillAmount = 0.7f;
    }

    private static void AddCreatures(GallerySheet sheet)
    {
        sheet.Panel("panel-inner", 124, 800, 832, 190);
        // Columns are 164 apart: the fifth begins at 140 + 4 * 164 = 796 and ends at 936, within
        // the inner panel, whose right edge is 124 + 832 = 956. A sixth would begin at 960,
        // outside it.
        for (int i = 0; i < s_creatures.Length; i++)
        {
            SkeletonView creature = sheet.Place(s_creatures[i], 140 + (i * 164), 820, 140, 140).Add<SkeletonView>();
            creature.Rig = sheet.Content.ReadRig(s_creatures[i]);
            creature.Play("Idle", loops: true);
        }
    }

    private static void AddEffects(GallerySheet sheet)
    {
        sheet.Picture("piece_red", 190, 1070, 120);
        sheet.Picture("piece_red", 320, 1070, 120).Style = DrawStyle.Grey;

        var hue = new DrawEffect("hsv") { ["_HSVAAdjust"] = new Vector4(0.45f, 0, 0, 0) };
        sheet.Picture("piece_red", 450, 1070, 120).Effect = hue;

        var glow = new DrawEffect("glow") { ["power"] = new Vector4(0.5f, 0, 0, 0) };
        sheet.Picture("piece_red", 580, 1070, 120).Effect = glow;

        UiImage shining = sheet.Picture("piece_red", 710, 1070, 120);
        // The effect gets the sprite's own rectangle in its texture as numbers, so a later change
        // of sprite needs a new area too. A picture without a sprite would throw here.
        Rect area = shining.Sprite!.Uv;
        shining.Effect = new DrawEffect("shine")
        {
            ["band"] = new Vector4(0.5f, 0.7f, 0.6f, 0),
            ["area"] = new Vector4(area.X, area.Y, area.Width, area.Height),
        };

        // Both halves of a figure fade together: nothing shines through where they overlap.
        SceneObject group = sheet.Place("group", 800, 1010, 150, 120);
        group.Add<DrawTogether>().Alpha = 0.5f;
        // The halves have their middles at -20 and 30 and are 110 wide, so they overlap by 60,
        // from -25 to 35.
        for (int i = 0; i < 2; i++)
        {
            UiImage half = new SceneObject("half", group.Transform).Add<UiImage>();
            half.Sprite = sheet.Find(i == 0 ? "piece_blue" : "piece_yellow");
            half.Rect.SizeDelta = new Vector2(110);
            half.Rect.AnchoredPosition = new Vector2((i * 50) - 20, 0);
        }
    }

    private static void AddWorld(GallerySheet sheet)
    {
        SceneObject window = sheet.Place("night", 124, 1150, 832, 230);
        window.Add<UiClip>().Radius = 44;
        UiImage sky = window.Add<UiImage>();
        sky.Sprite = sheet.Find("harbour-0-sky");
        sky.Window = new Rect(0, 0.5f, 1, 0.2f);

        // The mask gives the ball a smooth edge.
        SceneObject ball = At(window, "ball", -290, 0, 188);
        // The radius is half of the size of 188, which makes the clip a circle. The globe inside
        // is scaled to 95, one more than the radius, so the clip and not the mesh draws the
        // outline.
        ball.Add<UiClip>().Radius = 94;
        SceneObject globe = At(ball, "globe", 0, 0, 1);
        globe.Transform.LocalScale = new Vector3(95);
        globe.Add<WorldMesh>().SetBall(sheet.Find("harbour-2-sea"));
        globe.Add<TurningGlobe>();

        At(window, "sparks", 0, 0, 200).Add<ParticleEffect>(effect => effect.Recipe = new ParticleRecipe
        {
            Pictures = [sheet.Find("sparkle")],
            Colors = [Tint.Parse("ffc444"), Tint.Parse("fb6a4c"), Tint.Parse("43d6c9")],
            PerSecond = 40,
            Loops = true,
            Size = (20, 50),
            Speed = (40, 160),
            Additive = true,
        });

        // This object draws nothing and serves as a pivot: the comet is its child, 64 away from
        // it, so turning the pivot carries the comet around. Linear easing keeps the speed even
        // from one turn to the next. A turn takes 2 seconds, so a trail of 0.9 seconds covers 162
        // degrees.
        SceneObject circle = At(window, "circle", 250, 0, 1);
        circle.Transform.TurnBy(-360, 2).WithEase(Ease.Linear).Repeat(-1);
        SceneObject comet = At(circle, "comet", 0, 64, 80);
        comet.Add<WorldTrail>(trail =>
        {
            trail.Width = 50;
            trail.Seconds = 0.9f;
            trail.Color = Tint.Parse("fff0b4");
        });
        comet.Add<UiImage>().Sprite = sheet.Find("star");
    }

    /// <summary>
    /// Makes a square child whose x and y are offsets from the parent, not sheet coordinates. The
    /// cast needs a parent under which new objects get a UiRect, and throws otherwise. A caller
    /// that wants another shape sets SizeDelta afterwards.
    /// </summary>
    private static SceneObject At(SceneObject parent, string name, float x, float y, float size)
    {
        var placed = new SceneObject(name, parent.Transform);
        var rect = (UiRect)placed.Transform;
        rect.SizeDelta = new Vector2(size);
        rect.AnchoredPosition = new Vector2(x, y);
        return placed;
    }

    private static void AddControls(GallerySheet sheet)
    {
        UiImage track = sheet.Panel("bar", 124, 1424, 400, 64);
        UiSlider slider = track.SceneObject.Add<UiSlider>();
        // The size given here is replaced below. Relative to the filled part of the track, a width
        // of -9 with a shift of 4.5 leaves 9 free on the left and nothing on the right; the height
        // of 46 in 64 leaves 9 above and below as well.
        SceneObject fill = At(track.SceneObject, "fill", 0, 0, 46);
        UiImage filling = fill.Add<UiImage>();
        (filling.Sprite, filling.Mode) = (sheet.Find("bar-fill"), ImageMode.Sliced);
        (filling.Rect.SizeDelta, filling.Rect.AnchoredPosition) = (new Vector2(-9, 46), new Vector2(4.5f, 0));
        // The tuple below assigns from left to right, so the slider knows its fill and its knob
        // before it gets the value.
        SceneObject knob = At(track.SceneObject, "knob", 0, 0, 84);
        knob.Add<UiImage>().Sprite = sheet.Find("slider-knob");
        (slider.Fill, slider.Handle, slider.Value) = ((UiRect)fill.Transform, (UiRect)knob.Transform, 0.6f);

        UiImage off = sheet.Picture("toggle-off", 630, 1456, 150);
        UiImage on = sheet.Picture("toggle-on", 630, 1456, 150);
        // This picture lies exactly over the other one, which holds the toggle. If it caught the
        // pointer, taps would not reach the toggle while it shows.
        on.CatchesPointer = false;
        UiToggle toggle = off.SceneObject.Add<UiToggle>();
        (toggle.Mark, toggle.IsOn) = (on.SceneObject, true);
        SoundSource tap = off.SceneObject.Add<SoundSource>();
        tap.Clip = sheet.Content.FindSound("GenericButtonTap");
        // Added after IsOn is set, so setting up the toggle plays no sound.
        toggle.Changed.Add(_ => tap.Play());

        UiImage field = sheet.Panel("panel-inner", 736, 1416, 220, 80, 0.8f);
        UiText written = sheet.Text("", 846, 1456, 34, Ink.Body, isHeading: false, room: 190);
        UiText hint = sheet.Text("Write here", 846, 1456, 34, Ink.Soft, isHeading: false, room: 190);
        UiInputField input = field.SceneObject.Add<UiInputField>();
        (input.Label, input.Placeholder) = (written, hint.SceneObject);

        // The f makes this a division of floats, about 1.045; with whole numbers it would give 1.
        UiImage face = sheet.Panel("button-primary", 300, 1548, 480, 140, 140 / 134f);
        sheet.Text("Close", 540, 1611, 64, Ink.Green, room: 420);
        face.SceneObject.Add<UiPressLook>();
        face.SceneObject.Add<UiButton>(button => button.Face = face).Clicked.Add(() => sheet.Root.Destroy());
    }
}
