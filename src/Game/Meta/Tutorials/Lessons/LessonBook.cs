/*
 * Holds the board lessons as data, built once when the class is first used. The builders stack up:
 * Say makes a bubble, Touch adds a cell with a hand and a window, Swap turns that into a slide
 * between two cells, PointAt adds an arrow and a lifted button, and Booster joins PointAt and
 * Touch into one lesson. Each layer copies the one below, so the outermost setting wins.
 * Match3Tutorial fetches a lesson through Find and plays its substeps.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>
/// All lessons on the board. Their cells count from the lower left and must fit the tiles that the level fixes.
/// </summary>
public static class LessonBook
{
    /// <summary>
    /// Must stay above All: static initializers run from top to bottom, and All reads both offsets
    /// while it is being built. Below it they would still be zero there.
    /// </summary>
    private static readonly Vector2 s_belowBoard = new(0, 108);
    private static readonly Vector2 s_aboveButton = new(0, 170);

    /// <summary>
    /// A window spans its corner cells inclusively: (0, 3, 6, 3) covers seven cells of row 3. The
    /// cell (3, 3) in the second part of LineBreakerLesson is only a placeholder in play, because
    /// FollowsLineBreaker makes Match3Tutorial put in the cell where the line breaker really lies.
    /// </summary>
    public static IReadOnlyList<Lesson> All { get; } =
    [
        new(
            "LineBreakerLesson",
            [
                Swap("TUTORIAL_LINE_BREAKER", new(3, 4), HandMovement.TopToDown, new(1, 3, 4, 4)),
                Touch("TUTORIAL_LINE_BREAKER", CompleteCondition.Move, new(3, 3), new(3, 3, 3, 3)) with
                {
                    FollowsLineBreaker = true,
                },
            ]),
        new(
            "PropellerLesson",
            [
                // The crates of this level are the first tiles that a player has to learn about.
                Say("TUTORIAL_TILE_HELP") with { HighlightingRects = [new(0, 0, 1, 0), new(6, 0, 7, 0)] },
                Swap("TUTORIAL_PROPELLER", new(2, 4), HandMovement.LeftToRight, new(2, 4, 3, 4)),
            ]),
        new("BombLesson", [Swap("TUTORIAL_BOMB", new(3, 3), HandMovement.DownToTop, new(2, 2, 4, 4))]),
        new("ColorBombLesson", [Swap("TUTORIAL_COLOR_BOMB", new(3, 3), HandMovement.RightToLeft, new(2, 3, 3, 3))]),
        Booster(
            "ShovelLesson", InventoryBoosters.ShovelBooster, Match3Element.Hammer, "TUTORIAL_SHOVEL", new(2, 2), new(2, 2, 2, 2)),
        Booster(
            "HorizontalLesson", InventoryBoosters.HorizontalBooster, Match3Element.Horizontal, "TUTORIAL_HORIZONTAL",
            new(3, 3), new(0, 3, 6, 3)),
        Booster(
            "VerticalLesson", InventoryBoosters.VerticalBooster, Match3Element.Vertical, "TUTORIAL_VERTICAL",
            new(1, 2), new(1, 1, 1, 6)),
        new(
            "SuperBoostLesson",
            [
                PointAt(Match3Element.SuperBoost, "TUTORIAL_SUPER_BOOST", CompleteCondition.SuperBoostActivated) with
                {
                    SuperBoostValue = 1,
                },
            ]),
        new("ReshuffleLesson", [PointAt(Match3Element.HelpingHands, "TUTORIAL_RESHUFFLE", CompleteCondition.Tap) with
        {
            ArrowPosition = s_aboveButton with { X = 279 },
        }], RequiredBooster: InventoryBoosters.ReshuffleBooster),
    ];

    /// <summary>The swaps that the steps without a row hint at, by the uid of their level.</summary>
    public static IReadOnlyDictionary<string, CoordsPair> HintedSwaps { get; } = new Dictionary<string, CoordsPair>
    {
        ["level1"] = new(new Coords(1, 3), new Coords(2, 3)),
        ["level9"] = new(new Coords(3, 4), new Coords(4, 4)),
    };

    /// <summary>
    /// Compares names exactly, case included, and returns the first match. A null or unknown name
    /// gives null, so the scene object of a Match3Tutorial must bear a name from All.
    /// </summary>
    public static Lesson? Find(string? name) => All.FirstOrDefault(lesson => lesson.Name == name);

    private static SubStepSetup Say(string textId, CompleteCondition condition = CompleteCondition.Tap) => new()
    {
        CompleteCondition = condition,
        SpeechBubbleTextId = textId,
        SpeechBubbleAnchor = SpeechBubbleAnchor.Bottom,
        SpeechBubblePosition = s_belowBoard,
        HighlightDeduri = false,
    };

    /// <summary>
    /// The hand starts at the given cell and slides to its neighbour. For (3, 4) and TopToDown the
    /// way is (0, -1), so the tiles at (3, 4) and (3, 3) may move.
    /// </summary>
    private static SubStepSetup Swap(string textId, Coords from, HandMovement movement, SwapRect window)
    {
        // Rows count upwards, so down is -1. The last arm is meant for DownToTop, but takes Tap as
        // well; pass a slide here.
        Coords way = movement switch
        {
            HandMovement.LeftToRight => new(1, 0),
            HandMovement.RightToLeft => new(-1, 0),
            HandMovement.TopToDown => new(0, -1),
            _ => new(0, 1),
        };
        // Replaces the single cell and the tap that Touch has set. TileCoords stays as it is, so
        // the slide begins at the first cell.
        return Touch(textId, CompleteCondition.Move, from, window) with
        {
            AllowedToMoveTiles = [from, from + way],
            HandMovement = movement,
        };
    }

    /// <summary>
    /// Lets the player use one cell only. The window may be larger than that cell, to show what the
    /// action will affect, as the whole row does in HorizontalLesson.
    /// </summary>
    private static SubStepSetup Touch(string textId, CompleteCondition condition, Coords cell, SwapRect window) =>
        Say(textId, condition) with
        {
            AllowedToMoveTiles = [cell],
            ShowHand = true,
            TileCoords = cell,
            HandMovement = HandMovement.Tap,
            HighlightingRects = [window],
        };

    /// <summary>Lifts one of the buttons below the board and points at it.</summary>
    private static SubStepSetup PointAt(Match3Element element, string textId, CompleteCondition condition) =>
        Say(textId, condition) with
        {
            SpeechBubblePosition = new Vector2(0, 340),
            HighlightHelpingHands = element == Match3Element.HelpingHands,
            HighlightHammer = element == Match3Element.Hammer,
            HighlightVertical = element == Match3Element.Vertical,
            HighlightHorizontal = element == Match3Element.Horizontal,
            HighlightSuperBoost = element == Match3Element.SuperBoost,
            ShowArrow = true,
            ArrowMatch3Element = element,
            ArrowPosition = s_aboveButton,
            ArrowDirection = ArrowDirection.Down,
        };

    /// <summary>The player arms a booster and uses it on a cell.</summary>
    private static Lesson Booster(string name, string uid, Match3Element button, string textId, Coords cell, SwapRect window) =>
        new(
            name,
            [
                PointAt(button, textId, CompleteCondition.BoostEnabled),
                Touch("TUTORIAL_USE_BOOSTER", CompleteCondition.BoostDisabled, cell, window) with
                {
                    HighlightBoostDescription = true,
                },
            ],
            uid);
}
