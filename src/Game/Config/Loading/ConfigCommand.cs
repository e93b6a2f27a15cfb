namespace Tilewind.Config.Loading;

/// <summary>A request to the configuration loader.</summary>
public abstract class ConfigCommand
{
    public abstract void Execute(ConfigsLoader loader);
}
