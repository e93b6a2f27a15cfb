namespace Tilewind.Core.Ticks;

/// <summary>A value that is made when it is first read; after a failure the next read tries again.</summary>
public sealed class Lazy<T>
{
    private readonly Lock padlock = new();
    private readonly Func<T> createValue;
    private bool isValueCreated;
    private T? value;

    public Lazy(Func<T> createValue)
    {
        ArgumentNullException.ThrowIfNull(createValue);
        this.createValue = createValue;
    }

    public T Value
    {
        get
        {
            lock (padlock)
            {
                if (!isValueCreated)
                {
                    value = createValue();
                    isValueCreated = true;
                }

                return value!;
            }
        }
    }

    public bool IsValueCreated
    {
        get
        {
            lock (padlock)
                return isValueCreated;
        }
    }

    public override string? ToString() => Value?.ToString();
}
