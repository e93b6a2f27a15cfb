namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Gives each new shelf a group id of its own: the current Unix time in seconds.</summary>
public sealed class M3ShelfInputField : CustomInputField
{
    public override int GetCurrentValue() => (int)GameLoop.Current.Clock.GetUtcNow().ToUnixTimeSeconds();
}
