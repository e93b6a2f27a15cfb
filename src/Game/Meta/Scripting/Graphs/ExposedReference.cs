namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>Names an object of the scene in which a graph will run.</summary>
/// <param name="ExposedName">The key in the scene's <see cref="IExposedPropertyTable"/>.</param>
/// <param name="DefaultValue">Taken when there is no table or no such key.</param>
public readonly record struct ExposedReference<T>(string? ExposedName, EngineObject? DefaultValue = null)
    where T : EngineObject
{
    public T? Resolve(IExposedPropertyTable? resolver)
    {
        if (resolver is null || ExposedName is null)
            return DefaultValue as T;

        EngineObject? found = resolver.GetReferenceValue(ExposedName, out bool valid);
        return (valid ? found : DefaultValue) as T;
    }
}
