namespace Tilewind.Core.Pools;

/// <summary>Makes its copies one a frame, so that a large template does not hold the game.</summary>
public sealed class GoAsyncPool : GoPool
{
    private readonly CancellationTokenSource _cancellationToken;

    public GoAsyncPool(
        string? templateName,
        Transform? parent,
        int quantity,
        Action<SceneObject>? onCreate,
        CancellationTokenSource cancellation)
        : base(templateName, parent, quantity, onCreate)
    {
        _cancellationToken = cancellation;
    }

    public GoAsyncPool(
        SceneObject template,
        Transform? parent,
        int quantity,
        Action<SceneObject>? onCreate,
        CancellationTokenSource cancellation)
        : this((string?)null, parent, quantity, onCreate, cancellation)
    {
        Template = template;
        Prewarm(quantity);
    }

    /// <summary>Begins to make copies and does not wait for them.</summary>
    public override void Prewarm(int quantity) => PrewarmAsync(quantity, _cancellationToken.Token).Forget();

    public async Task PrewarmAsync(int quantity, CancellationToken cancellation)
    {
        for (int i = PoolCount; i < quantity; i++)
            AddFree(await CreateAsync(cancellation));
    }

    public async Task<SceneObject> CreateAsync(CancellationToken cancellation)
    {
        await Frames.Next(cancellation);
        SceneObject template = Template.OrNull() ?? throw new InvalidOperationException($"Pool {TemplateName} has no template");
        SceneObject copy = Templates.Copy(template, Parent);
        SetUp(copy);
        return copy;
    }

    /// <summary>Spawns a copy. Its own pool component decides whether it is shown.</summary>
    public async Task<SceneObject> SpawnAsync(CancellationToken cancellation)
    {
        SceneObject spawned = TakeFree() ?? await CreateAsync(cancellation);
        HandOut(spawned);
        return spawned;
    }

    public async Task<T?> SpawnAsync<T>(CancellationToken cancellation)
        where T : class =>
        ComponentOf<T>(await SpawnAsync(cancellation));
}
