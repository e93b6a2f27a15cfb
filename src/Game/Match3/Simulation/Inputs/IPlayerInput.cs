namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>An input that starts a simulation.</summary>
public interface IPlayerInput
{
    PlayerInputType Type { get; }

    /// <summary>Whether the player's move is over when this input has played out.</summary>
    bool ShouldEndSimulation { get; }
}
