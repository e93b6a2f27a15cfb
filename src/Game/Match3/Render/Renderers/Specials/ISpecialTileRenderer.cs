using System.Numerics;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Specials;

/// <summary>Draws a special piece.</summary>
public interface ISpecialTileRenderer
{
    OrderLayer SortingLayer { set; }

    void Setup(M3Settings settings, TileSpeciality speciality);

    void SetAlpha(float alpha);

    void PlayTapFeedback(ITileLayerView? layerView);

    void PlayPreview();

    void PlayPreactivate();

    /// <summary>Sets a callback that runs once, when the piece has formed.</summary>
    void SetupCallbackOnIntro(Action? callback);

    Vector3 GetGlobalScale();

    void PlayFlight();

    void PlaySwap();
}
