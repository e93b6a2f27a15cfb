namespace Tilewind.App.Constants;

/// <summary>The server environment that the game connects to.</summary>
public enum EnvType
{
    Dev = 0,
    Staging = 1,
    Prod = 2,
}
