namespace Engine.Loop;

/// <summary>The registry of all mutable static state in the process.</summary>
public abstract class ProcessValue
{
    private static readonly List<ProcessValue> s_all = [];

    private readonly bool _endsWithScene;

    private protected ProcessValue(bool endsWithScene)
    {
        _endsWithScene = endsWithScene;
        lock (s_all)
            s_all.Add(this);
    }

    /// <summary>Puts every value back to what it was when the program started; for tests.</summary>
    public static void ResetAll() => Reset(static _ => true);

    /// <summary>Resets the values that belong to one run of the game, above all the listeners of static events.</summary>
    public static void EndScene() => Reset(static value => value._endsWithScene);

    /// <summary>
    /// Returns an action that puts every value back to what it is now, so that a test can run another game in between.
    /// </summary>
    public static Action Remember()
    {
        lock (s_all)
            return s_all.Select(static value => value.Keep()).Aggregate(static (first, next) => first + next);
    }

    private protected abstract void Restore();

    /// <summary>Returns an action that sets the current value again.</summary>
    private protected abstract Action Keep();

    private static void Reset(Predicate<ProcessValue> which)
    {
        lock (s_all)
        {
            foreach (ProcessValue value in s_all.FindAll(which))
                value.Restore();
        }
    }
}
