namespace Tilewind.App.Platform;

/// <summary>Where the program came from.</summary>
public enum QZEnvironment
{
    AppStore = 0,
    TestFlight = 1,
    Other = 99,
}
