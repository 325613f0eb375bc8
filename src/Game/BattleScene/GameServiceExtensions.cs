using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Game.BattleScene.Speech;
using Viruzurive.Game.BattleScene.Status;

namespace Viruzurive.Game.BattleScene;

/// <summary>What whoever leads a battle on screen adds to the battle's services.</summary>
public static class GameServiceExtensions
{
    private const int Slot = 0;

    extension(GameService)
    {
        public static AvailableActionsHelper AvailableActionsHelper => SceneServices.Current.availableActionsHelper;
        public static IngameSaveManager IngameSaveManager => SceneServices.Current.ingameSaveManager;
        public static ScenarioSpeechManager ScenarioSpeechManager => SceneServices.Current.scenarioSpeechManager;
        public static RandomSpeechManager RandomSpeechManager => SceneServices.Current.randomSpeechManager;

        /// <summary>After every step, so that a battle that is interrupted goes on there. The battle's set-up says whether it may.</summary>
        public static void DoSave()
        {
            if (SceneManager.Get is { } scene) GameService.IngameSaveManager.Save(Slot, scene.context, scene.uiManager.TurnTimeOutAction.IngameSave());
        }
    }
}
