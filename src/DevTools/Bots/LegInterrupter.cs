using Tilewind.DevTools.Interruptions;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;

namespace Tilewind.DevTools.Bots;

/// <summary>Breaks a leg of the tour off in one of its modals or screens.</summary>
/// <param name="view">The number of the modal or screen, counted from 1.</param>
/// <param name="looks">How many more looks at the journey the leg lasts there. One comes every few frames.</param>
/// <param name="next">Watches the journey too.</param>
internal sealed class LegInterrupter(int view, int looks, IJourneyWatcher next) : IJourneyWatcher
{
    private bool _isWalking;
    private int _viewCount;
    private int _looksLeft = looks;

    /// <summary>The modal or screen that showed last in the leg.</summary>
    public string Place { get; private set; } = "";

    /// <summary>Walks the leg until the interruption, or to its end if that comes first.</summary>
    public void Walk(Leg leg, Journey journey)
    {
        _isWalking = true;
        try
        {
            leg.Walk(journey);
        }
        catch (JourneyException)
        {
            // This is the interruption. A leg that does not find its way is a matter for the tour.
        }

        _isWalking = false;
    }

    public void Watch(Journey journey)
    {
        next.Watch(journey);
        if (!_isWalking)
            return;

        string current = DiskTape.FindView();
        if (current != Place)
        {
            Place = current;
            _viewCount++;
        }

        if (_viewCount >= view && _looksLeft-- <= 0)
            throw new JourneyException($"Interrupted in {Place}");
    }

    public void KeepPicture(Journey journey, string name)
    {
    }
}
