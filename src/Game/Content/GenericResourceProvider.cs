namespace Tilewind.Content;

/// <summary>Loads what features ask for by name, and keeps it until they give it back.</summary>
public class GenericResourceProvider
{
    /// <summary>Fails when there is nothing of that name. Whoever loads gives back with <see cref="ReleaseCached"/>.</summary>
    public virtual Task<T> CacheAndLoadAsync<T>(object caller, string name, AssetLoadPriority priority)
        where T : class =>
        BuiltInContent.Find<T>(name) is { } found
            ? Task.FromResult(found)
            : Task.FromException<T>(new FileNotFoundException($"There is no {typeof(T).Name} of the name {name}"));

    public virtual void ReleaseCached(string name)
    {
        // What came with the program stays open as long as it runs.
    }
}
