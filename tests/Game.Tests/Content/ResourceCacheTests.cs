/*
 * Covers a cache that first notes resources and later loads them together, and a provider that
 * offers single loads and preloaded resources on top of it. Assets come from a FakeAssets
 * dictionary, where a task as value stands for a load that is late or fails. The usual order is to
 * note with CacheResource, call ReloadAllAsync, step the stage until it completes, then read
 * through the returned handle. References are counted, and an asset is given back when the last
 * one is released.
 */
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;

namespace Tilewind.Tests.Content;

public class ResourceCacheTests
{
    private readonly FakeAssets _assets = new() { ["a"] = "A", ["b"] = "B" };

    [Fact]
    public void What_is_noted_loads_together_and_stays_while_somebody_refers_to_it()
    {
        using TestStage stage = new();
        ResourceCache cache = new(_assets);
        // Completing this task by hand keeps one load open for as long as the test needs.
        TaskCompletionSource<object> late = new();
        _assets["late"] = late.Task;
        ICachedResource<string> first = cache.CacheResource<string>(this, "a");
        cache.CacheResource<string>("other", "a");
        cache.CacheResource<string>(this, "late");
        Assert.Empty(_assets.Asked);

        Task reload = cache.ReloadAllAsync();
        stage.Step();
        // One of two resources is there, so progress is 0.5. The three notes don't matter for it,
        // as two of them concern "a". A second reload during this one is refused.
        Assert.Equal((true, 0.5f, "A"), (cache.IsLoading(), cache.Progress, first.Get()));
        Assert.Throws<InvalidOperationException>(() => cache.ReloadAllAsync().GetAwaiter().GetResult());

        late.SetResult("L");
        stage.StepUntil(() => reload.IsCompleted);
        Assert.Equal((true, false, 1f), (reload.IsCompletedSuccessfully, cache.IsLoading(), cache.Progress));
        // The callers are listed by type: the test class passed itself, and "other" is a String.
        Assert.StartsWith("a : {NumRefs: 2, Callers: ResourceCacheTests String }\n", cache.ToString());

        // With two references, the first release leaves the resource usable and the second frees
        // it. Further releases, and blank, null or unknown names, must pass without effect.
        cache.ReleaseCached("a");
        Assert.Equal("A", first.Get());
        cache.ReleaseCached("a");
        cache.ReleaseCached(["a", " ", null, "unknown"]);
        Assert.Null(first.Get());
        Assert.Equal(0, _assets.Given[0].GetReferenceCounter());
    }

    [Fact]
    public void A_failed_reload_ends_and_the_next_one_goes_on()
    {
        using TestStage stage = new();
        ResourceCache cache = new(_assets);
        _assets["bad"] = Task.FromException<object>(new IOException("cut"));
        ICachedResource<string> bad = cache.CacheResource<string>(this, "bad");
        Task reload = cache.ReloadAllAsync();
        stage.StepUntil(() => reload.IsCompleted);
        Assert.IsType<IOException>(reload.Exception?.InnerException);

        // The handle obtained before the failure stays valid and shows the value of the successful
        // second reload.
        _assets["bad"] = "good";
        reload = cache.ReloadAllAsync();
        stage.StepUntil(() => reload.IsCompleted);
        Assert.Equal("good", bad.Get());

        bad.Release();
        // One release too many must not disturb the count, and the entry disappears with
        // UnloadDead.
        bad.Release();
        cache.UnloadDead();
        Assert.Equal("", cache.ToString());
    }

    [Fact]
    public void A_provider_ends_every_load_with_the_resource_or_a_failure()
    {
        using TestStage stage = new();
        ResourceCache cache = new(_assets);
        GenericResourceProvider provider = new();
        EngineContext context = new();
        context.AddServiceToRegister<IResourceCacheHandle>(cache);
        context.AddServiceToRegister(provider);
        context.RegisterContext(null);

        Task<string> found = provider.CacheAndLoadAsync<string>(this, "a", AssetLoadPriority.InQueue);
        Task<string> missing = provider.CacheAndLoadAsync<string>(this, "none", AssetLoadPriority.InQueue);
        TaskCompletionSource<object> late = new();
        _assets["late"] = late.Task;
        Task<string> tooLate = provider.CacheAndLoadAsync<string>(this, "late", AssetLoadPriority.InQueue);
        stage.Step(3);
        Assert.Equal("A", found.GetAwaiter().GetResult());
        Assert.IsType<FileNotFoundException>(missing.Exception?.InnerException);
        // The resource is already loaded, so the task is complete on return, without a step of the
        // stage.
        Assert.True(provider.CacheAndLoadAsync<string>(this, "a", AssetLoadPriority.InQueue).IsCompletedSuccessfully);

        // The provider is emptied while a load is open. The asset that arrives afterwards may not
        // complete the task, which ends as cancelled and so leaves no caller waiting.
        provider.DisposeResources();
        late.SetResult("L");
        stage.Step(2);
        Assert.True(tooLate.IsCanceled);
    }

    [Fact]
    public void Preloaded_resources_are_found_by_their_names()
    {
        using TestStage stage = new();
        ResourceCache cache = new(_assets);
        GenericResourceProvider provider = new();
        _assets[GenericResKeys.BannersConfig] = "banners";
        provider.CacheResources(cache);
        // Noting the same set twice must leave one reference, as the text checked below shows.
        provider.CacheResources(cache);
        Task reload = cache.ReloadAllAsync();
        stage.StepUntil(() => reload.IsCompleted);

        Assert.Equal("banners", provider.GetPreloaded<string>(GenericResKeys.BannersConfig));
        // An unknown name gives null, whereas a known name asked for with the wrong type throws.
        Assert.Null(provider.GetPreloaded<string>("none"));
        Assert.Throws<ResourceProviderException>(() => provider.GetPreloaded<TestStage>(GenericResKeys.BannersConfig));
        Assert.Contains("BannersConfig : {NumRefs: 1,", cache.ToString());
        Assert.Single(provider.GetAllPreloaded<string>());
    }

    /// <summary>
    /// The prefix avatar_ alone doesn't make a default avatar, as avatar_facebook shows.
    /// </summary>
    [Theory]
    [InlineData("avatar_toad", true)]
    [InlineData("avatar_facebook", false)]
    [InlineData("AVATAR_DEDURI", false)]
    [InlineData("", false)]
    public void Default_avatars_are_known(string avatar, bool expected) =>
        Assert.Equal(expected, GenericResourceProvider.IsDefaultAvatar(avatar));
}
