using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Lets the computer sleep once during a journey.</summary>
/// <param name="view">The number of the modal or screen in which it falls asleep, counted from 1.</param>
/// <param name="time">How long it sleeps.</param>
internal sealed class Sleeper(int view, TimeSpan time) : IJourneyWatcher
{
    private int _viewCount;

    /// <summary>The modal or screen that showed last before the sleep.</summary>
    public string Place { get; private set; } = "";

    public void Watch(Journey journey)
    {
        if (_viewCount == view)
            return;

        string current = DiskTape.FindView();
        if (current == Place)
            return;

        Place = current;
        if (++_viewCount == view)
            journey.Sleep(time);
    }

    public void KeepPicture(Journey journey, string name)
    {
    }
}
