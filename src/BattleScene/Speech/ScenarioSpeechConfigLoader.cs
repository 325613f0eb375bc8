using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Speech;

public sealed class ScenarioSpeechConfigLoader(ResourceLibrary resources) : ObjectUnderProfiler
{
    public const string Location = "Configs/ScenarioSpeech";

    private Action<ScenarioSpeechConfig>? onLoaded;

    /// <summary>None until it has been loaded, or when that has failed.</summary>
    public ScenarioSpeechConfig? config { get; private set; }

    /// <param name="onLoaded">Not called when it can't be loaded.</param>
    public void Load(Action<ScenarioSpeechConfig>? onLoaded)
    {
        this.onLoaded = onLoaded;
        Request();
    }

    /// <summary>Ends when there is nothing to wait for any more, loaded or not.</summary>
    public IEnumerator Load()
    {
        yield return Request();
    }

    private ResourceRequest<ScenarioSpeechConfig> Request() => resources.LoadLater<ScenarioSpeechConfig>(Location, request =>
        {
            config = request.result;
            if (config is null)
                Log.Error("Cannot load scenario speech config.");
            else
                onLoaded?.Invoke(config);
        });
}
