using Tilewind.Ui.Screens;

namespace Tilewind.Content.Resources;

/// <summary>Waits for loads that features start for the next screen, which can do without them.</summary>
public abstract class PreloadTasksResourceManager : ISpecializedResourceManager
{
    private int _tasksLeftToLoad;

    public bool IsRequired => false;

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        Task[] loads = [.. GetTasks(screenBeingLoaded, screenType)];
        _tasksLeftToLoad = loads.Length;
        try
        {
            await Task.WhenAll(loads);
        }
        catch (Exception failure)
        {
            // One missing picture must not keep the player out of the screen.
            EngineLog.Exception(failure, this);
        }

        _tasksLeftToLoad = 0;
    }

    public bool IsLoading(string screenName, string prevScreenName) => _tasksLeftToLoad > 0;

    public float Progress() => _tasksLeftToLoad == 0 ? 1 : 0;

    public bool HasFailed() => false;

    public void ResetFailure()
    {
    }

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
    }

    public void Reset()
    {
    }

    protected abstract IReadOnlyList<Task> GetTasks(string screenName, ScreenType screenType);
}
