using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Common.Stores;

namespace Viruzurive.BattleScene;

/// <summary>The managers that only a battle on screen has: those of the field, and those that lead it.</summary>
public sealed class SceneServices(
    ResourceManager resourceManager,
    IAudioPlayer audioPlayer,
    IPreferences preferences,
    Func<float> runningTime
) : FieldServices(resourceManager, audioPlayer)
{
    internal static new SceneServices Current => (SceneServices)FieldServices.Current;

    public AvailableActionsHelper availableActionsHelper { get; } = new();
    public IngameSaveManager ingameSaveManager { get; } = new(preferences, runningTime);
    public ScenarioSpeechManager scenarioSpeechManager { get; } = new();
    public RandomSpeechManager randomSpeechManager { get; } = new(resourceManager.resources);

    public override void Release()
    {
        scenarioSpeechManager.Release();
        base.Release();
    }
}

/// <summary>Short ways to the managers of a battle on screen.</summary>
public static class GameServiceExtensions
{
    private const int Slot = 0;

    extension(GameService)
    {
        public static AvailableActionsHelper AvailableActionsHelper => SceneServices.Current.availableActionsHelper;
        public static IngameSaveManager IngameSaveManager => SceneServices.Current.ingameSaveManager;
        public static ScenarioSpeechManager ScenarioSpeechManager => SceneServices.Current.scenarioSpeechManager;
        public static RandomSpeechManager RandomSpeechManager => SceneServices.Current.randomSpeechManager;

        /// <summary>
        /// Saves the battle, if its set-up allows it. Called after every step, so that an interrupted battle can be resumed there.
        /// </summary>
        public static void DoSave()
        {
            if (SceneManager.Get is { } scene)
                GameService.IngameSaveManager.Save(Slot, scene.context, scene.uiManager.TurnTimeOutAction.IngameSave());
        }
    }
}
