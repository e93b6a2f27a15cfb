namespace Tilewind.Match3.Render.Renderers.Specials;

/// <summary>A special piece that matched tiles turn into.</summary>
public interface IFormableTileRenderer
{
    void PlayStandardFormation();

    void PlayFormationByBolt();

    void PlayBoltPreactivate();
}
