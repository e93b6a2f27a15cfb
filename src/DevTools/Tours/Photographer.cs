using Engine.Desktop.Host;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Proofreading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Tours;

/// <summary>Stops a journey whenever a screen, a modal or a text shows for the first time, and keeps a picture.</summary>
/// <param name="folder">Receives the pictures; null paints nothing and only checks the labels.</param>
internal sealed class Photographer(string? folder) : IJourneyWatcher
{
    /// <summary>The screen has settled when nothing new has appeared for this long.</summary>
    private const double CalmSeconds = 1.25;

    private const double LongestStopSeconds = 4;
    private const double GlanceSeconds = 0.25;

    private readonly HashSet<(string? View, string Text)> _seenTexts = [];
    private readonly HashSet<(string? View, string Id)> _seenIds = [];
    private readonly HashSet<string> _seenViews = [];

    public LayoutReport? Layout { get; private set; }

    /// <summary>The names of the <see cref="ModalsType"/> and <see cref="ScreenType"/> values that are on a picture.</summary>
    public IReadOnlySet<string> SeenViews => _seenViews;

    public int PictureCount { get; private set; }

    /// <summary>Goes into the names of the next pictures.</summary>
    public string LegName { get; set; } = "";

    public void Watch(Journey journey)
    {
        Layout ??= new LayoutReport(journey.Phrasebook);
        string? view = FindTopView();
        bool isNewView = view is not null && !_seenViews.Contains(view);
        if (view == nameof(ScreenType.LoadingScreen))
        {
            // It would be gone after a stop.
            if (isNewView)
                KeepPicture(journey, view);
        }
        else if (NoteNewTexts(journey) || isNewView)
        {
            Settle(journey);
            KeepPicture(journey, FindTopView() ?? "");
        }
    }

    public void KeepPicture(Journey journey, string name)
    {
        NoteNewTexts(journey);
        Layout!.CheckLabels();
        if (FindTopView() is { } view)
            _seenViews.Add(view);

        PictureCount++;
        if (folder is not null)
            OffscreenCamera.Take(Path.Combine(folder, $"{PictureCount:000}-{LegName}-{name}.png"));

        journey.ThrowOnMissingPicture();
    }

    private static string? FindTopView()
    {
        if (Sight.Find<ModalsManager>()?.CurrentActiveModalType is { } modal)
            return $"{modal}";

        return Sight.Find<ScreensManager>() is { } screens && screens.GetCurrentController() is not null
            ? $"{screens.GetCurrentScreenType()}"
            : null;
    }

    private void Settle(Journey journey)
    {
        double calm = 0;
        for (double stop = 0; calm < CalmSeconds && stop < LongestStopSeconds; stop += GlanceSeconds)
        {
            string? view = FindTopView();
            journey.Stage.Run(GlanceSeconds);
            bool isChanging = NoteNewTexts(journey) || view != FindTopView() || journey.Game.Screens.IsTransitionInProgress;
            calm = isChanging ? 0 : calm + GlanceSeconds;
        }
    }

    /// <summary>New texts are checked at once, since some are gone before the screen has settled.</summary>
    /// <returns>True if a view shows a text that it has not shown before, with whatever arguments.</returns>
    private bool NoteNewTexts(Journey journey)
    {
        bool hasNews = false;
        foreach (UiText label in Sight.Labels())
        {
            string? view = Sight.ViewOf(label);
            if (_seenTexts.Contains((view, label.Text)) || !Sight.IsOnScreen(label.Rect) || Sight.IsFadedOut(label))
                continue;

            _seenTexts.Add((view, label.Text));
            if (journey.Phrasebook.Recognise(label) is { } phrase)
                hasNews |= _seenIds.Add((view, journey.Phrasebook.GroupOf(phrase).First().Id));
        }

        if (hasNews)
            Layout!.CheckLabels();

        return hasNews;
    }
}
