using Engine.Scene;
using Engine.Testing;
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records.Teams;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Hosting;

namespace Tilewind.Benchmarks.Servers;

/// <summary>Measures the main thread's time for one script call: serialising, signing and parsing the reply.</summary>
public sealed class BackendCall : IBenchmark
{
    public string Name => "backend-call-main-thread-ms";

    public double Measure(bool isShort)
    {
        using var stage = new TestStage();
        StandInHost.Install();
        var player = new OtherPlayer(stage, "player");
        player.SignIn();
        string groupId = player.CreateGroup("Gulls");
        var wrapper = new SceneObject("Backend").Add<BrainCloudWrapper>();
        wrapper.Init(GameConstants.BrainCloudServerUrl, "", "", "1.0");
        wrapper.AuthenticateAdvanced(AuthenticationType.Universal, new("other", "password"), forceCreate: true, null, null, null);
        stage.StepUntil(() => wrapper.Client.SessionID.Length > 0);

        // The server's work belongs to a worker, so its reply for a team is recorded and played back.
        string team = player.Call("group", "ReadGroup", new { groupId })["data"]!.ToJsonString();
        // With two dollar signs only double braces insert a value. The spaces keep the closing
        // braces of the JSON from being read as such a pair.
        stage.Web.Answer("/", $$"""{"status":200,"data":{"success":true,"response":{"data":{{team}} } } }""");
        WebRequest.Transport = stage.Web;
        return Fastest.Microseconds(Call, isShort) / 1000;

        void Call()
        {
            // Starts as null in each pass, so an earlier reply can't hide a call that failed.
            BCTeamData? read = null;
            wrapper.RunScript<BCTeamDataResponse>("UpdateGroupData", team, reply => read = reply.Response!.Data, null);
            stage.Step();
            wrapper.RunCallbacks();
            // The stage's web outlives the pass, so its requests are cleared to keep them from
            // adding up.
            stage.Web.Requests.Clear();
            _ = read ?? throw new InvalidOperationException("The call has not succeeded");
        }
    }
}
