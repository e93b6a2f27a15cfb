using Tilewind.App.Contexts;

namespace Tilewind.App.Platform;

/// <summary>Starts the services of the platform once a run of the game.</summary>
public sealed class FirebaseManager : IContextInitializable, IContextReleasable
{
    private static readonly ProcessValue<FirebaseInitializer?> _initializer = new(null, endsWithScene: true);

    public void Init() => _initializer.Value ??= new FirebaseInitializer();

    public void InitializeByContext(IContext context)
    {
        // It needs no other service.
    }

    public void ReleaseByContext(IContext context) => _initializer.Value = null;
}
