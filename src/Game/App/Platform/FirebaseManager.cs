using Tilewind.App.Contexts;

namespace Tilewind.App.Platform;

/// <summary>Starts the services of the platform once a run of the game.</summary>
public sealed class FirebaseManager : IContextInitializable, IContextReleasable
{
    private static readonly ProcessValue<FirebaseInitializer?> s_initializer = new(null, endsWithScene: true);

    public void Init() => s_initializer.Value ??= new FirebaseInitializer();

    public void InitializeByContext(IContext context)
    {
        // It needs no other service.
    }

    public void ReleaseByContext(IContext context) => s_initializer.Value = null;
}
