using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Game.BattleScene.Status;
using Viruzurive.Game.BattleView.Effects;
using Viruzurive.Game.BattleView.Pictures;
using Viruzurive.Game.BattleView.Sounds.Voices;
using Viruzurive.Game.BattleView.Speech;

namespace Viruzurive.Game.BattleScene;

/// <summary>The managers that only a battle on screen has. They are reached through <see cref="GameService"/> like those of the rules.</summary>
public sealed class SceneServices(ResourceManager resourceManager, IAudioPlayer audioPlayer, IPreferences preferences, Func<float> runningTime) : ObjectUnderProfiler
{
    [ThreadStatic] private static SceneServices? current;

    internal static SceneServices Current => current ?? throw new InvalidOperationException("No battle is shown on this thread.");

    public AvailableActionsHelper availableActionsHelper { get; } = new();
    public IngameSaveManager ingameSaveManager { get; } = new(preferences, runningTime);
    public IAudioPlayer audioPlayer { get; } = audioPlayer;
    public ResourceManager resourceManager { get; } = resourceManager;
    public ParticleManager particleManager { get; } = new(resourceManager.resources, resourceManager.pictures.Get);
    public AnimatedEffectsManager animatedEffectsManager { get; } = new(resourceManager.resources);

    public IVoiceoversPlayer voiceoverManager { get; } =
        new VoiceoversPlayer(new VoiceoversTriggersRepository(resourceManager.resources), audioPlayer, new IntRandom(SharedRandomGenerator.self));
    public ScenarioSpeechManager scenarioSpeechManager { get; } = new();
    public RandomSpeechManager randomSpeechManager { get; } = new(resourceManager.resources);

    public void Start() => current = this;

    public void Release()
    {
        resourceManager.pictures.Release();
        voiceoverManager.Release();
        scenarioSpeechManager.Release();
        if (current == this) current = null;
    }
}
