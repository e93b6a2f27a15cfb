namespace Tilewind.Match3.Render.Effects;

/// <summary>An effect that starts with the player's swap, before anybody knows what the swap does.</summary>
public interface IPreSwapInitiatedEffect;
