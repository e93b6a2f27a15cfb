namespace Tilewind.Match3.Render.Layers;

/// <summary>A layer that is applied again whenever the layers of its tile change.</summary>
public interface IAlwaysApplicableTileView;
