using Engine.Loop;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Lets a step build the game's templates. Scene objects need a loop, though nothing of a template ever runs.</summary>
internal static class TemplateLoop
{
    /// <summary>Returns the items of a query that builds templates.</summary>
    public static List<T> Collect<T>(IEnumerable<T> query)
    {
        SynchronizationContext? before = SynchronizationContext.Current;
        try
        {
            _ = new GameLoop(new GameClock(), inlineJobs: true);
            return [.. query];
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }
}
