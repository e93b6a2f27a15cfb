using Tilewind.Match3.Render.Effects.Flights;

namespace Tilewind.Match3.Render.Effects;

/// <summary>A propeller that spins with its partner and waits for a target.</summary>
public sealed class PropellerComboEffect(PropellerComboFlightEffect ctrl) : IPreSwapInitiatedEffect
{
    public PropellerComboFlightEffect Ctrl { get; } = ctrl;
}
