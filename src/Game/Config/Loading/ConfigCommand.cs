namespace Tilewind.Config.Loading;

/// <summary>Something that a message asks of the loader.</summary>
public abstract class ConfigCommand
{
    public abstract void Execute(ConfigsLoader loader);
}
