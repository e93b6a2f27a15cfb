namespace Tilewind.Benchmarks;

/// <summary>Measures one figure. Implementations are found by reflection and need no registration.</summary>
public interface IBenchmark
{
    /// <summary>Ends in the unit of the number: row-lookup-us.</summary>
    string Name { get; }

    /// <summary>False for a benchmark that the tests leave out, because it can't be made short.</summary>
    bool HasShortRun => true;

    /// <summary>True if the number counts faults, so that the tests demand zero.</summary>
    bool CountsFaults => false;

    /// <param name="isShort">True when the run only has to show that the benchmark still works.</param>
    double Measure(bool isShort);
}
