using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>One substep of a lesson on the board: what it shows, what it allows, and what ends it.</summary>
public sealed record SubStepSetup
{
    public CompleteCondition CompleteCondition { get; init; }

    /// <summary>For how many seconds the input stays locked afterwards.</summary>
    public float DelayTimeAfterCompletion { get; init; }

    /// <summary>Above 0, the share to which the super boost is filled at the start.</summary>
    public float SuperBoostValue { get; init; }

    public bool DisableMenu { get; init; } = true;

    public SpeechBubbleAnchor SpeechBubbleAnchor { get; init; }

    /// <summary>The type of an element that the bubble follows instead; its position is an offset then.</summary>
    public string? SpeechBubbleAnchorId { get; init; }

    public Vector2 SpeechBubblePosition { get; init; }

    /// <summary>Null hides the bubble.</summary>
    public string? SpeechBubbleTextId { get; init; }

    public bool HighlightGoals { get; init; }

    public bool HighlightDeduri { get; init; } = true;

    public bool HighlightMoves { get; init; }

    public bool HighlightHelpingHands { get; init; }

    public bool HighlightHammer { get; init; }

    public bool HighlightVertical { get; init; }

    public bool HighlightHorizontal { get; init; }

    public bool HighlightSuperBoost { get; init; }

    public bool HighlightBoostDescription { get; init; }

    public bool ShowArrow { get; init; }

    /// <summary>With <see cref="Match3Element.None"/> the arrow's position is fixed; otherwise it is an offset.</summary>
    public Match3Element ArrowMatch3Element { get; init; }

    public Vector2 ArrowPosition { get; init; }

    public ArrowDirection ArrowDirection { get; init; }

    public bool DisableHintSystem { get; init; } = true;

    /// <summary>Empty allows all tiles.</summary>
    public IReadOnlyList<Coords> AllowedToMoveTiles { get; init; } = [];

    /// <summary>
    /// Replaces the cells by that of the line breaker on the board, once the board rests. Without one the substep is skipped.
    /// </summary>
    public bool FollowsLineBreaker { get; init; }

    public bool ShowHand { get; init; }

    public Coords TileCoords { get; init; }

    public HandMovement HandMovement { get; init; }

    /// <summary>The windows in the scrim.</summary>
    public IReadOnlyList<SwapRect> HighlightingRects { get; init; } = [];

    /// <summary>The elements that are lifted above the scrim.</summary>
    public IEnumerable<Match3Element> Highlights => Enum.GetValues<Match3Element>().Where(element => element switch
    {
        Match3Element.Goals => HighlightGoals,
        Match3Element.Deduri => HighlightDeduri,
        Match3Element.Moves => HighlightMoves,
        Match3Element.HelpingHands => HighlightHelpingHands,
        Match3Element.Hammer => HighlightHammer,
        Match3Element.Vertical => HighlightVertical,
        Match3Element.Horizontal => HighlightHorizontal,
        Match3Element.SuperBoost => HighlightSuperBoost,
        Match3Element.BoostDescription => HighlightBoostDescription,
        _ => false,
    });
}
