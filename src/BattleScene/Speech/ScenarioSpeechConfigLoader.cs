using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Speech;

public sealed class ScenarioSpeechConfigLoader(ResourceLibrary resources) : ObjectUnderProfiler
{
    public const string Location = "Configs/ScenarioSpeech";

    private Action<ScenarioSpeechConfig>? onLoaded;

    /// <summary>The written talks; none until they have been loaded, or when that has failed.</summary>
    public ScenarioSpeechConfig? config { get; private set; }

    /// <param name="onLoaded">Gets the talks once they are loaded. It isn't called when they can't be loaded.</param>
    public void Load(Action<ScenarioSpeechConfig>? onLoaded)
    {
        this.onLoaded = onLoaded;
        Request();
    }

    /// <summary>Loads the talks, and ends when they are there or have failed to load.</summary>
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
