namespace Tilewind.Meta.Lives;

/// <summary>The "lives" object of the expressions in configuration rows.</summary>
public interface ILivesLuaBindings
{
    /// <summary>
    /// Applies the purchase that raises the maximum of lives. Older rows pass the new maximum, which is ignored.
    /// </summary>
    void applyHeartWell(int newMaxLives);

    void applyHeartWell();

    bool alreadyAppliedHeartWell();

    bool notAppliedHeartWell();
}
