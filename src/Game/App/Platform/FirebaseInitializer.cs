namespace Tilewind.App.Platform;

/// <summary>Tells when the services of the platform are ready.</summary>
public sealed class FirebaseInitializer
{
    public FirebaseInitializer() => StartAsync().Forget();

    public event Action OnInitialized = static () => { };

    public bool IsInitialized { get; private set; }

    /// <summary>What stands for those services here only writes to the log, so it is ready at once.</summary>
    private async Task StartAsync()
    {
        await Frames.Next();
        IsInitialized = true;
        OnInitialized();
    }
}
