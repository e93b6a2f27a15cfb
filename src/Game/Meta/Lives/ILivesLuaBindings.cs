namespace Tilewind.Meta.Lives;

/// <summary>What expressions in configuration rows can ask of lives, under the name "lives".</summary>
public interface ILivesLuaBindings
{
    /// <summary>Older rows give the new maximum, which is not read.</summary>
    void applyHeartWell(int newMaxLives);

    void applyHeartWell();

    bool alreadyAppliedHeartWell();

    bool notAppliedHeartWell();
}
