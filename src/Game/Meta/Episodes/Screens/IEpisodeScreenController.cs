namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The key under which the episode screen's controller is found in the screen's context.</summary>
public interface IEpisodeScreenController;
