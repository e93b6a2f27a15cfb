namespace Tilewind.Content.Levels;

/// <summary>The key under which the manager of the level bundles is registered.</summary>
public interface IMainProgressionResourceManager;
