namespace Engine.Loop;

/// <summary>Holds mutable static state. It remembers its initial value, so that tests and restarts can reset it.</summary>
public sealed class ProcessValue<T> : ProcessValue
{
    private readonly Func<T> _start;

    public ProcessValue(T start, bool endsWithScene = false)
        : this(endsWithScene, () => start)
    {
    }

    private ProcessValue(bool endsWithScene, Func<T> start)
        : base(endsWithScene)
    {
        _start = start;
        Value = start();
    }

    public T Value { get; set; }

    /// <summary>
    /// Creates a value that holds state of its own, such as a list: each reset calls <paramref name="start"/> for a new one.
    /// </summary>
    public static ProcessValue<T> MadeBy(Func<T> start, bool endsWithScene = false) => new(endsWithScene, start);

    private protected override void Restore() => Value = _start();

    private protected override Action Keep()
    {
        T value = Value;
        return () => Value = value;
    }
}
