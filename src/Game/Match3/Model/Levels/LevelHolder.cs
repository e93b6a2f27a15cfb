namespace Tilewind.Match3.Model.Levels;

/// <summary>Tells the services of a level screen which level is played.</summary>
public sealed class LevelHolder
{
    public ILevel? level { get; set; }
}
