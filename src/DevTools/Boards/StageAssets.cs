/*
 * Answers each request for an asset directly from the built-in content, and keeps nothing, so
 * initializing and releasing have nothing to do.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.DevTools.Boards;

/// <summary>Gives a board at once what came with the program, without the game's cache.</summary>
internal sealed class StageAssets : GenericResourceProvider
{
    public override void InitializeByContext(IContext context)
    {
    }

    public override void ReleaseByContext(IContext context)
    {
    }

    /// <summary>
    /// The returned task is already complete. A missing asset makes it a failed one, so the
    /// exception appears when the caller awaits it, not at the call.
    /// </summary>
    public override Task<T> CacheAndLoadAsync<T>(object caller, string name, AssetLoadPriority priority) =>
        BuiltInContent.Find<T>(name) is { } found
            ? Task.FromResult(found)
            : Task.FromException<T>(new FileNotFoundException($"There is no {typeof(T).Name} of the name {name}"));

    public override void ReleaseCached(string name)
    {
    }

    public override void ReleaseCached(IReadOnlyList<string> names)
    {
    }
}
