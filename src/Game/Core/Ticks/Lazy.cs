namespace Tilewind.Core.Ticks;

/// <summary>A value that is made when it is first read; after a failure the next read tries again.</summary>
public sealed class Lazy<T>
{
    private readonly Lock _lock = new();
    private readonly Func<T> _createValue;
    private bool _isValueCreated;
    private T? _value;

    public Lazy(Func<T> createValue)
    {
        ArgumentNullException.ThrowIfNull(createValue);
        _createValue = createValue;
    }

    public T Value
    {
        get
        {
            lock (_lock)
            {
                if (!_isValueCreated)
                {
                    _value = _createValue();
                    _isValueCreated = true;
                }

                return _value!;
            }
        }
    }

    public bool IsValueCreated
    {
        get
        {
            lock (_lock)
                return _isValueCreated;
        }
    }

    public override string? ToString() => Value?.ToString();
}
