using System.Collections;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>The calls that the playback controller makes on a step, in this order.</summary>
public interface IStep
{
    void Init(IContext context);

    void Setup();

    IEnumerator ExecuteStep();
}
