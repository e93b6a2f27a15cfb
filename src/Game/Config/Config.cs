namespace Tilewind.Config;

/// <summary>The configuration of the game.</summary>
public sealed partial class Config
{
    private static readonly ProcessValue<Action<IConfig, IReadOnlySet<Type>>?> s_onConfigUpdated = new(null, endsWithScene: true);

    /// <summary>Raised with the row types of all tables that have changed.</summary>
    public static event Action<IConfig, IReadOnlySet<Type>> OnConfigUpdated
    {
        add => s_onConfigUpdated.Value += value;
        remove => s_onConfigUpdated.Value -= value;
    }

    internal static void RaiseConfigUpdated(IConfig config, IReadOnlySet<Type> changedConfigs) =>
        s_onConfigUpdated.Value?.Invoke(config, changedConfigs);
}
