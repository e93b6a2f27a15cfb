using Tilewind.Formats.Messages.Rpc;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>A race against a few other players.</summary>
public abstract partial class RaceEvent
{
    public abstract string Uid { get; }

    public abstract RaceEventType RaceEventType { get; }

    public abstract ResultRaceStatus Status { get; }

    public abstract bool IsLaunched { get; }

    public abstract bool Joined { get; }

    public abstract int CurrentScore { get; }

    /// <summary>The gain that the map has not shown yet.</summary>
    public abstract int LastAddedScoreDeltaToShow { get; }

    public static bool CanShowInScreen(ScreenType screenType) => true;
}
