/*
 * Prepares both kinds of speech before a battle: the written conversations only while their status
 * is not yet "1", which WinSequence sets on a victory, and the random remarks in either case.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Core.Talks;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Loads the written conversations and the remarks for a battle, as its set-up asks for them.</summary>
public static class BattleSpeech
{
    private const string Heard = "1";

    public static IEnumerator Load(BattleInjection injection, ResourceLibrary resources)
    {
        if (injection.GetScenarioSpeechConfigStatus() != Heard)
        {
            ScenarioSpeechConfigLoader loader = new(resources);
            yield return loader.Load();
            // Without a config the written talks are left out, and the remarks below are loaded
            // all the same.
            if (loader.config is { } talks)
            {
                GameService.ScenarioSpeechManager.InitWith(new ScenarioSpeechProvider(talks.dialogs));
                GameService.ScenarioSpeechManager.InitWith(injection.GetScenarioSpeechConfig());
            }
        }
        yield return GameService.RandomSpeechManager.LoadConfigs(
            injection.GetRandomSpeechChainLength(),
            injection.GetRandomSpeechChainsCount()
        );
    }
}
