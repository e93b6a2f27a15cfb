/*
 * Builds the clip set that OutOfMovesPanelTemplate puts on the modal's root animator. Clips reach
 * their targets through part names, so the objects must bear the names given here; the template
 * names two of its objects with the Window and Content constants. Clips that share a name are told
 * apart by their When condition. Window clips make way for the board and bring the window back,
 * while Content and Warning clips serve the change of pages.
 */
using Engine.Clips;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The animations that show and hide the pages of the out-of-moves modal.</summary>
internal static class OutOfMovesMotion
{
    // Everything but the board view.
    public const string Window = "Window";

    // The part that changes from page to page.
    public const string Content = "Content";

    // The contents of a warning, without its frame.
    public const string Warning = "Warning";

    public const string Show = "Show";
    public const string Hide = "Hide";
    /// <summary>
    /// Names no clip: it is the key of the condition that picks the shorter Show, just as
    /// UpdateContentIntro picks the intro that fades Warning alone.
    /// </summary>
    public const string SkipBanner = "SkipBanner";
    public const string ShowingBoard = "ShowingBoard";
    public const string StartContentIntro = "StartContentIntro";
    public const string StartContentOutro = "StartContentOutro";
    public const string ChangeContentOutro = "ChangeContentOutro";
    public const string UpdateContentIntro = "UpdateContentIntro";
    public const string HideShowGameBoard = "HideShowGameBoard";

    private const float EntranceSeconds = 0.45f;
    private const float ShortEntranceSeconds = 0.35f;
    private const float ChangeSeconds = 0.16f;
    private const float BoardSeconds = 0.25f;

    private static readonly Dictionary<string, float> s_entranceSkipped = new() { [SkipBanner] = 1 };
    private static readonly Dictionary<string, float> s_onlyWarning = new() { [UpdateContentIntro] = 1 };

    /// <summary>
    /// Each length is given to both the clip and its track, so that the last key falls on the
    /// clip's end. The short Show and Hide have no tracks and only take up time.
    /// </summary>
    public static ClipSet MakeClips() => new([Window, Content, Warning],
    [
        new Clip(Show, EntranceSeconds, Tracks: [Swell(Content, 0.9f, EntranceSeconds)]),
        new Clip(Show, ShortEntranceSeconds) { When = s_entranceSkipped },
        new Clip(Hide, ChangeSeconds),
        new Clip(ChangeContentOutro, ChangeSeconds, Tracks: [Fade(Content, 1, 0, ChangeSeconds)]),
        new Clip(StartContentIntro, ChangeSeconds, Tracks: [Fade(Content, 0, 1, ChangeSeconds)]),
        new Clip(StartContentIntro, ChangeSeconds, Tracks: [Fade(Warning, 0, 1, ChangeSeconds)]) { When = s_onlyWarning },
        new Clip(StartContentOutro, BoardSeconds, Tracks: [Fade(Window, 1, 0, BoardSeconds)]),
        new Clip(ShowingBoard, BoardSeconds, Tracks: [Fade(Window, 1, 0, BoardSeconds)]),
        new Clip(HideShowGameBoard, BoardSeconds, Tracks: [Fade(Window, 0, 1, BoardSeconds)]),
    ]);

    private static ClipTrack Fade(string part, float from, float to, float seconds) =>
        new(part, PartValue.Alpha, [new ClipKey(0, from), new ClipKey(seconds, to)]);

    /// <summary>
    /// Ends at 1, so the part is left at full height: Content goes from 0.9 to 1 in 0.45 seconds.
    /// </summary>
    private static ClipTrack Swell(string part, float from, float seconds) =>
        new(part, PartValue.ScaleY, [new ClipKey(0, from), new ClipKey(seconds, 1)]);
}
