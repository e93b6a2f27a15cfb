namespace Tilewind.App.Constants;

/// <summary>The servers that a run of the game speaks to.</summary>
public enum EnvType
{
    Dev = 0,
    Staging = 1,
    Prod = 2,
}
