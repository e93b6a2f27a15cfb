namespace Tilewind.LocalServer.Failures;

/// <summary>The failures that a test has ordered, and a count of the calls that came. It can be used from any thread.</summary>
/// <remarks>
/// A call is named by its script ("/progress/SaveProgress"), its operation ("JoinGroup", "Authenticate"), its form request
/// ("checkVideoWatched"), its command class ("ResumeCommand") or the path of its download.
/// </remarks>
public sealed class Faults
{
    private readonly Lock _lock = new();
    private readonly List<Order> _orders = [];
    private readonly Dictionary<string, int> _callCounts = [];
    private volatile bool _isOffline;

    /// <summary>While it is set every connection fails, also that of the connectivity monitor.</summary>
    public bool IsOffline
    {
        get => _isOffline;
        set => _isOffline = value;
    }

    /// <summary>The names of the calls that have reached the server.</summary>
    public IReadOnlyCollection<string> Names
    {
        get
        {
            lock (_lock)
                return [.. _callCounts.Keys.Order(StringComparer.Ordinal)];
        }
    }

    /// <summary>Fails the next call of that name, or the next of any name.</summary>
    public void Once(Fault fault, string? call = null)
    {
        lock (_lock)
            _orders.Add(new Order(fault, call, IsLasting: false));
    }

    /// <summary>Fails every call of that name, or every call, until <see cref="Clear"/>.</summary>
    public void Always(Fault fault, string? call = null)
    {
        lock (_lock)
            _orders.Add(new Order(fault, call, IsLasting: true));
    }

    /// <summary>Withdraws all orders and goes online.</summary>
    public void Clear()
    {
        IsOffline = false;
        lock (_lock)
            _orders.Clear();
    }

    /// <summary>How many calls of that name have reached the server, failed ones included.</summary>
    public int CountOf(string call)
    {
        lock (_lock)
            return _callCounts.GetValueOrDefault(call);
    }

    /// <summary>Counts the calls of one request, and returns the fault that strikes it, if any.</summary>
    internal Fault? Take(FaultChannel channel, IReadOnlyCollection<string> calls)
    {
        lock (_lock)
        {
            foreach (string call in calls)
                _callCounts[call] = _callCounts.GetValueOrDefault(call) + 1;

            Order? order = _orders.Find(
                order => order.Fault.Channels.HasFlag(channel) && (order.Call is null || calls.Contains(order.Call)));
            if (order is { IsLasting: false })
                _orders.Remove(order);

            return order?.Fault;
        }
    }

    private sealed record Order(Fault Fault, string? Call, bool IsLasting);
}
