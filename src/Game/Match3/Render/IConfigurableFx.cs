namespace Tilewind.Match3.Render;

/// <summary>An effect that comes in several looks.</summary>
public interface IConfigurableFx
{
    void ApplyParameters(FxOptionalParameters parameters);
}
