namespace Tilewind.App.Messages.Brokers;

/// <summary>
/// The subscribers of one message class. They can be added and removed during delivery, also from another thread.
/// </summary>
internal abstract class SlotTable<THandler>
    where THandler : Delegate
{
    private const int FirstSize = 4;

    private readonly Lock _lock = new();
    private readonly Queue<int> _free = new();
    private THandler?[] _slots = new THandler?[FirstSize];
    private int _used;

    /// <summary>Takes the slot that has been free longest, else a new one after all others.</summary>
    public IDisposable Subscribe(THandler handler)
    {
        lock (_lock)
        {
            if (!_free.TryDequeue(out int slot))
            {
                slot = _used++;
                if (slot == _slots.Length)
                    Array.Resize(ref _slots, _slots.Length * 2);
            }

            Volatile.Write(ref _slots[slot], handler);
            return new Subscription(this, slot);
        }
    }

    /// <summary>The table as it stands now; each slot is read when a message reaches it.</summary>
    protected Span<THandler?> Slots
    {
        get
        {
            lock (_lock)
                return _slots.AsSpan(0, _used);
        }
    }

    private void Free(int slot)
    {
        lock (_lock)
        {
            _slots[slot] = null;
            _free.Enqueue(slot);
        }
    }

    private sealed class Subscription(SlotTable<THandler> table, int slot) : IDisposable
    {
        private SlotTable<THandler>? _table = table;

        public void Dispose() => Interlocked.Exchange(ref _table, null)?.Free(slot);
    }
}
