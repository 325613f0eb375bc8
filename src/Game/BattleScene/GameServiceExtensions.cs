using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Game.BattleScene.Status;
using Viruzurive.Game.BattleView.Effects;
using Viruzurive.Game.BattleView.Pictures;
using Viruzurive.Game.BattleView.Sounds.Voices;
using Viruzurive.Game.BattleView.Speech;

namespace Viruzurive.Game.BattleScene;

/// <summary>What a battle on screen adds to the battle's services.</summary>
public static class GameServiceExtensions
{
    private const int Slot = 0;

    extension(GameService)
    {
        public static AvailableActionsHelper AvailableActionsHelper => SceneServices.Current.availableActionsHelper;
        public static IngameSaveManager IngameSaveManager => SceneServices.Current.ingameSaveManager;
        public static ResourceManager ResourceManager => SceneServices.Current.resourceManager;
        public static ParticleManager ParticleManager => SceneServices.Current.particleManager;
        public static AnimatedEffectsManager AnimatedEffectsManager => SceneServices.Current.animatedEffectsManager;
        public static ScenarioSpeechManager ScenarioSpeechManager => SceneServices.Current.scenarioSpeechManager;
        public static RandomSpeechManager RandomSpeechManager => SceneServices.Current.randomSpeechManager;
        public static IVoiceoversPlayer VoiceoverManager => SceneServices.Current.voiceoverManager;
        public static IAudioPlayer AudioPlayer => SceneServices.Current.audioPlayer;

        /// <summary>Walks are shown fast and without steps.</summary>
        public static bool FastMove { get => GameService.GameControl.FastMove; set => GameService.GameControl.FastMove = value; }

        /// <summary>After every step, so that a battle that is interrupted goes on there. The battle's set-up says whether it may.</summary>
        public static void DoSave()
        {
            if (SceneManager.Get is { } scene) GameService.IngameSaveManager.Save(Slot, scene.context, scene.uiManager.TurnTimeOutAction.IngameSave());
        }
    }
}
