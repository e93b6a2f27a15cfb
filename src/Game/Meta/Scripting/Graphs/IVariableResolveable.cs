namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>A node that is given the scene's objects before any flow starts.</summary>
public interface IVariableResolveable
{
    void Resolve(IExposedPropertyTable? resolver);
}
