namespace Tilewind.App.Constants;

/// <summary>The environments of the account server.</summary>
public enum BcEnvironment
{
    DevEditor = 0,
    Test = 1,
    Prod = 2,
}
