namespace Tilewind.Content.Levels;

/// <summary>The name under which others find the manager of the level bundles.</summary>
public interface IMainProgressionResourceManager;
