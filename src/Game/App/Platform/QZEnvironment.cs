namespace Tilewind.App.Platform;

/// <summary>The channel through which the program was installed.</summary>
public enum QZEnvironment
{
    AppStore = 0,
    TestFlight = 1,
    Other = 99,
}
