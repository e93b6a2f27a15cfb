using Tilewind.App.Contexts;

namespace Tilewind.Meta.Carrots;

/// <summary>Knows what to look forward to.</summary>
public interface ICarrotsManager
{
    void Init(IContext context);

    /// <summary>The nearest carrot behind the level; empty when there is none.</summary>
    CarrotsData GetCarrotsDataForLevel(string? levelUid);
}
