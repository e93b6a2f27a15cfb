namespace Tilewind.Match3.Actions.Movement;

/// <summary>An action that is recorded before it is known where it ends.</summary>
public interface IMatch3SettleAction
{
    bool SettleFound { get; }
}
