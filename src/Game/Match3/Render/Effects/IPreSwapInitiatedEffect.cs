namespace Tilewind.Match3.Render.Effects;

/// <summary>Marks an effect that starts with the player's swap, before the simulation has its result.</summary>
public interface IPreSwapInitiatedEffect;
