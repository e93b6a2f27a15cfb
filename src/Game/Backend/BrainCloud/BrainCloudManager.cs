using Tilewind.Core.Components;

namespace Tilewind.Backend.BrainCloud;

/// <summary>Speaks to the account server.</summary>
public sealed class BrainCloudManager : QzvComponent
{
    /// <summary>Fetches the settings that operators keep; without a server there are none.</summary>
    public void LoadConfigs(Action<BCLoadConfigs>? success, Action? failure) => success?.Invoke(default);

    /// <summary>Sets the game's clock by the server's; without a server it goes on as it is.</summary>
    public void SyncTimeManager(Action? success, Action? failure) => failure?.Invoke();
}
