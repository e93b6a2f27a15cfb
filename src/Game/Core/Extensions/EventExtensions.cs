namespace Tilewind.Core.Extensions;

public static class EventExtensions
{
    /// <summary>Calls every listener. An exception is logged and stops neither the others nor the caller.</summary>
    public static void RaiseForEach<THandler>(this THandler? handlers, Action<THandler> call)
        where THandler : Delegate
    {
        foreach (THandler handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                call(handler);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, handler.Target);
            }
        }
    }
}
