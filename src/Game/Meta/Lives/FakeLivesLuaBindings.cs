namespace Tilewind.Meta.Lives;

/// <summary>Lets expressions be checked without a player.</summary>
public sealed class FakeLivesLuaBindings : ILivesLuaBindings
{
    public void applyHeartWell(int newMaxLives)
    {
        // There is no player to give lives to.
    }

    public void applyHeartWell()
    {
        // There is no player to give lives to.
    }

    public bool alreadyAppliedHeartWell() => true;

    public bool notAppliedHeartWell() => false;
}
