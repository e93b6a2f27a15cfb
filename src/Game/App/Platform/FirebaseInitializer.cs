namespace Tilewind.App.Platform;

/// <summary>Tells when the services of the platform are ready.</summary>
public sealed class FirebaseInitializer
{
    private static readonly ProcessValue<Listeners> s_initialized = ProcessValue<Listeners>.MadeBy(static () => new Listeners());
    private static readonly ProcessValue<bool> s_isInitialized = new(false);

    public FirebaseInitializer()
    {
        IsInitialized = false;
        StartAsync().Forget();
    }

    public static event Action OnInitialized
    {
        add => s_initialized.Value.Add(value);
        remove => s_initialized.Value.Remove(value);
    }

    public static bool IsInitialized
    {
        get => s_isInitialized.Value;
        set => s_isInitialized.Value = value;
    }

    /// <summary>Reports the services as ready one frame later, because their stand-in has nothing to start.</summary>
    private static async Task StartAsync()
    {
        await Frames.Next();
        IsInitialized = true;
        s_initialized.Value.Raise();
    }
}
