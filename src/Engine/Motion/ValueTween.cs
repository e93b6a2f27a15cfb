namespace Engine.Motion;

/// <summary>Changes one value, given how to read, write and mix it.</summary>
internal sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _read;
    private readonly Action<T> _write;
    private readonly Func<T, T, float, T> _mix;
    private readonly Func<T, T, T>? _add;
    private T _from;
    private T _to;

    public ValueTween(Func<T> read, Action<T> write, T to, double seconds, Func<T, T, float, T> mix, Func<T, T, T>? add = null)
    {
        Duration = Math.Max(0, seconds);
        _read = read;
        _write = write;
        _mix = mix;
        _add = add;
        _from = to;
        _to = to;
    }

    /// <summary>The end value counts from the start value, which is not known before the first change.</summary>
    private protected override void ReadStart()
    {
        _from = _read();
        if (_add is not null)
            _to = _add(_from, _to);
    }

    private protected override void Show(int loop, float seconds)
    {
        float share = Duration <= 0 ? 1 : Math.Clamp(seconds / (float)Duration, 0, 1);
        if (LoopKind == LoopKind.BackAndForth && loop % 2 == 1)
            share = 1 - share;

        float eased = Eased(share);
        if (LoopKind == LoopKind.GoOn)
            eased += loop;

        _write(_mix(_from, _to, eased));
    }
}
