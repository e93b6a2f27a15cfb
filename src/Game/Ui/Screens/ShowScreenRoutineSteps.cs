namespace Tilewind.Ui.Screens;

/// <summary>The steps of a screen change that count for its progress.</summary>
public enum ShowScreenRoutineSteps
{
    None = -1,
    ExecuteCommands = 0,
    ReloadResources = 1,
    ControllerViewReady = 2,
    ControllerReady = 3,
    CacheViewResources = 4,
    ShowScreenView = 5,
    ViewReady = 6,
    COUNT = 7,
}
