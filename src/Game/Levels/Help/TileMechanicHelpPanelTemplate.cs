/*
 * Builds the scene tree of a help card: a backing image, a picture on the left, and a name above a
 * description on the right. Build lays out the parts from Size and PictureSize, then hands them to
 * a TileMechanicHelpPanel, which the name and description texts reach empty. ColorsOf gives that
 * panel a colour pair for each stage, and MakeClips gives the animator its opening and closing
 * clips.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Help;

/// <summary>A card below the boosters, where it hides nothing.</summary>
[Template(Name)]
internal static class TileMechanicHelpPanelTemplate
{
    public const string Name = "TileMechanicHelpPanel";

    public static readonly Vector2 Size = new(1008, 146);

    private const float PictureSize = 130;

    /// <summary>Above every layer of a tile, so that the layers keep their order in the picture.</summary>
    private const int CanvasOrderOfHelp = 130;

    /// <summary>
    /// The last key of each array falls at the length MakeClips gives its clip, 0.3 and 0.18
    /// seconds, so change both together. The growth overshoots to 1.04 before it settles at 1.
    /// </summary>
    private static readonly ClipKey[] s_grow = [new(0, 0.8f), new(0.2f, 1.04f), new(0.3f, 1)];
    private static readonly ClipKey[] s_shrink = [new(0, 1), new(0.18f, 0.9f)];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: Size);
        UiCanvas canvas = root.Add<UiCanvas>(static canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrderOfHelp));
        UiGroup group = root.Add<UiGroup>();
        UiImage card = ui.Piece(root, "Card", "row", Size);
        card.CatchesPointer = false;
        // Offsets count from the card's centre, so this puts the picture's left edge on the
        // card's: (130 - 1008) / 2 = -439. The 12 added below moves it inwards, to -427.
        float left = (PictureSize - Size.X) / 2;
        UiImage ground = ui.Piece(root, "PictureGround", "panel-inner", new Vector2(PictureSize - 20), new Vector2(left + 12, 4));
        ground.CatchesPointer = false;
        SceneObject picture = ui.Object(root, "Picture", new Vector2(PictureSize), new Vector2(left + 12, 4));
        // The width is what the picture and 56 units of spacing leave: 1008 - 130 - 56 = 822.
        var words = new Vector2(Size.X - PictureSize - 56, Size.Y - 8);
        SceneObject column = ui.Object(root, "Words", words, new Vector2((PictureSize / 2) - 2, 2));
        column.Add<UiColumn>(static column => (column.Alignment, column.ExpandsWidths) = (Alignment.MiddleLeft, true));
        TextStyle nameStyle = TextStyle.Name with { Size = 34 };
        UiText name = ui.Value(column, "Name", "", nameStyle, words, alignment: TextAlignment.MiddleLeft);
        TextStyle textStyle = TextStyle.Body with { Size = 29 };
        UiText text = ui.Paragraph(column, "Text", "", textStyle, words, alignment: TextAlignment.MiddleLeft);
        Animator animator = root.Add<Animator>(static animator => animator.Clips = MakeClips());
        // The parts must exist before this step, because the panel only receives references to
        // them. The picture gets a group of its own here, apart from the one on the root that
        // covers the whole card.
        root.Add<TileMechanicHelpPanel>(panel =>
        {
            panel._settings = TileMechanicHelpSettings.All;
            panel._canvas = canvas;
            panel._canvasGroup = group;
            panel._animator = animator;
            panel._nameText = name;
            panel._descriptionText = text;
            panel._tileImageRoot = picture.Add<UiGroup>();
            panel._bgImage = card;
            panel._tileBgImage = ground;
            panel._bgStageColorPairs = [.. Enum.GetValues<Stage>().Select(ColorsOf)];
        });
        return root;
    }

    /// <summary>
    /// Returns the card's colours. The paper is the same at all stages; the recess takes the colour of the level's frame.
    /// </summary>
    private static StageColorPair ColorsOf(Stage stage) => new()
    {
        Stage = stage,
        MainBgColor = Tint.White,
        SecondBgColor = stage switch
        {
            Stage.Good => Tint.White,
            Stage.Best => Tint.Parse("E6D8FF"),
            _ => Tint.Parse("FFD9D2"),
        },
    };

    private static ClipSet MakeClips() => new([], [Make("Intro", 0.3f, s_grow, 0, 1), Make("Outro", 0.18f, s_shrink, 1, 0)]);

    /// <summary>
    /// Both axes share one key array, so the card keeps its proportions. The fade ends at 60% of
    /// the clip, for example at 0.18 of 0.3 seconds, before the scaling does.
    /// </summary>
    private static Clip Make(string name, float seconds, ClipKey[] scale, float from, float to) => new(name, seconds, Tracks:
    [
        new ClipTrack(ClipSet.Root, PartValue.ScaleX, scale),
        new ClipTrack(ClipSet.Root, PartValue.ScaleY, scale),
        new ClipTrack(ClipSet.Root, PartValue.Alpha, [new(0, from), new(seconds * 0.6f, to)]),
    ]);
}
