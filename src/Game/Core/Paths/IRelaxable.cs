namespace Tilewind.Core.Paths;

/// <summary>An entry of the open list, whose cost falls as shorter paths are found.</summary>
public interface IRelaxable<out TValue>
{
    TValue Value { get; }

    long Cost { get; set; }
}
