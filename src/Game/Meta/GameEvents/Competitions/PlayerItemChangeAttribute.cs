namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The direction in which a row is heading. In a competition it is the row's zone.</summary>
public enum PlayerItemChangeAttribute
{
    Same = 0,
    Up = 1,
    Down = 2,
}
