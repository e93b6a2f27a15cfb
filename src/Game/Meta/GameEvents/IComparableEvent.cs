namespace Tilewind.Meta.GameEvents;

/// <summary>An event with a place in the priority order.</summary>
public interface IComparableEvent
{
    string Uid { get; }

    /// <summary>Returns a negative number if this event comes first.</summary>
    int CompareTo(IComparableEvent? other);
}
