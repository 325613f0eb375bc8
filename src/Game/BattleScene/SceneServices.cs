/*
 * Adds to the field's services the managers that lead a battle on screen, creating them together
 * with itself. GameServiceExtensions reaches them through Current.
 */
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Stores;
using Viruzurive.Game.BattleScene.Speech;
using Viruzurive.Game.BattleScene.Status;
using Viruzurive.Game.BattleView;
using Viruzurive.Game.BattleView.Pictures;

namespace Viruzurive.Game.BattleScene;

/// <summary>The managers that only a battle on screen has: those of the field, and those that lead it.</summary>
public sealed class SceneServices(ResourceManager resourceManager, IAudioPlayer audioPlayer, IPreferences preferences, Func<float> runningTime)
    : FieldServices(resourceManager, audioPlayer)
{
    /// <summary>
    /// The cast throws if the current services are plain field services, so use this only while a
    /// battle on screen is current.
    /// </summary>
    internal static new SceneServices Current => (SceneServices)FieldServices.Current;

    public AvailableActionsHelper availableActionsHelper { get; } = new();
    public IngameSaveManager ingameSaveManager { get; } = new(preferences, runningTime);
    public ScenarioSpeechManager scenarioSpeechManager { get; } = new();
    public RandomSpeechManager randomSpeechManager { get; } = new(resourceManager.resources);

    public override void Release()
    {
        // Goes before the base, so that the speech lets go while the field's services are not yet
        // released.
        scenarioSpeechManager.Release();
        base.Release();
    }
}
