/*
 * Turns the loaded tutorial parameters into the config that the lessons read by index, and lists
 * the text keys hidden in them. The keys are found by cutting each step's popup parameters at
 * commas and colons and keeping the pieces with a slash: "a:tutor/ID_X,b:3" gives only
 * "tutor/ID_X".
 */
using Viruzurive.Player.Lessons;

namespace Viruzurive.Metagame.Lessons.Config;

public interface ITutorialConfig : IConfig
{
    /// <summary>
    /// Valid indices for GetScenarioConfigAt run from 0 to this number less one; the popups follow
    /// the same rule with their own total.
    /// </summary>
    int scenariosTotal { get; }
    TutorialScenarioParameters GetScenarioConfigAt(int index);
    int popupsPrefabsTotal { get; }
    string GetPopupPrefabAt(int index);
    IEnumerable<TutorialDescriptionSpriteParameters> sprites { get; }
}

public sealed class TutorialConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<TutorialParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(TutorialParametersConfig parameters) => new TutorialConfig(parameters);

    /// <summary>Picks the text keys out of the messages' parameters, which also hold other values. Only keys contain a slash.</summary>
    protected override IEnumerable<string> ListTextKeys(TutorialParametersConfig parameters) =>
        from scenario in parameters.scenarios
        from step in scenario.steps
        from piece in step.description.messagePopupParameters.Split(',', ':')
        where piece.Contains('/')
        select piece;

    /// <summary>
    /// A thin wrapper that reads straight from the parameters and copies nothing, so later changes
    /// to them would show here. An index out of range throws.
    /// </summary>
    public sealed class TutorialConfig(TutorialParametersConfig parameters) : BaseConfig(remoteConfigLoader: null), ITutorialConfig
    {
        public int scenariosTotal => parameters.scenarios.Length;
        public int popupsPrefabsTotal => parameters.popupPrefabs.Length;
        public IEnumerable<TutorialDescriptionSpriteParameters> sprites => parameters.sprites;

        public TutorialScenarioParameters GetScenarioConfigAt(int index) => parameters.scenarios[index];

        public string GetPopupPrefabAt(int index) => parameters.popupPrefabs[index];
    }
}
