namespace Tilewind.Match3.Model.Levels;

/// <summary>Gives the services of a level screen access to the level being played.</summary>
public sealed class LevelHolder
{
    public ILevel? level { get; set; }
}
