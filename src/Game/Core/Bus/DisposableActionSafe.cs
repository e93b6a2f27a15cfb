namespace Tilewind.Core.Bus;

/// <summary>Reports a failure of its action instead of raising it.</summary>
public sealed class DisposableActionSafe(Action? action) : DisposableAction(action)
{
    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }
}
