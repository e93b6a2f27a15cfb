using Tilewind.Config.Resolvers;

namespace Tilewind.Config;

public sealed partial class Config
{
    private static readonly ProcessValue<Action<IConfig, IReadOnlySet<Type>>?> s_onConfigUpdated = new(null, endsWithScene: true);

    private HashSet<Type> _updatedConfigs = [];

    /// <summary>Raised with the row types of all tables that have changed.</summary>
    public static event Action<IConfig, IReadOnlySet<Type>> OnConfigUpdated
    {
        add => s_onConfigUpdated.Value += value;
        remove => s_onConfigUpdated.Value -= value;
    }

    public void AddConfig(string name, IConfigResolver resolver, bool isUpdate)
    {
        resolver.AddConfigResolvers(_configs, name);
        if (!isUpdate)
            return;

        ApplyConfigOverrides(resolver);
        resolver.AddToUpdatedConfigs(_updatedConfigs);
    }

    public async Task TriggerOnConfigUpdated()
    {
        await ProcessConfigOverrides();
        if (_updatedConfigs.Count == 0)
            return;

        // What changes while the listeners run is told the next time.
        HashSet<Type> changed = _updatedConfigs;
        _updatedConfigs = [];
        RaiseConfigUpdated(this, changed);
    }

    internal static void RaiseConfigUpdated(IConfig config, IReadOnlySet<Type> changedConfigs) =>
        s_onConfigUpdated.Value?.Invoke(config, changedConfigs);
}
