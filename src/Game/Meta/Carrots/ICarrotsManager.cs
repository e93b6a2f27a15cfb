using Tilewind.App.Contexts;

namespace Tilewind.Meta.Carrots;

/// <summary>Provides teasers ("carrots") for features at later levels.</summary>
public interface ICarrotsManager
{
    void Init(IContext context);

    /// <summary>Returns the nearest teaser after the level, or empty data if there is none.</summary>
    CarrotsData GetCarrotsDataForLevel(string? levelUid);
}
