using Tilewind.Ui.Screens;

namespace Tilewind.Content;

/// <summary>Loads one kind of content for the screens that need it.</summary>
public interface ISpecializedResourceManager
{
    Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType);

    /// <summary>Whether content is still loading. The screen names are used only for analytics.</summary>
    bool IsLoading(string screenName, string prevScreenName);

    bool HasFailed();

    void ResetFailure();

    /// <summary>Returns the load progress from 0 to 1.</summary>
    float Progress();

    void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType);

    /// <summary>True when the screen cannot be shown without this content.</summary>
    bool IsRequired { get; }

    void Reset();
}
