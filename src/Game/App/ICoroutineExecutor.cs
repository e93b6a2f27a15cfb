using System.Collections;

namespace Tilewind.App;

/// <summary>Runs routines for services that are not components.</summary>
public interface ICoroutineExecutor
{
    Routine? StartCoroutine(IEnumerator routine);

    void StopCoroutine(Routine? routine);
}
