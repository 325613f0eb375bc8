/*
 * Prepares the first battle and leaves the loading of its scene to BattleLoadingOperation, which
 * gets SetUp as a callback. SetUp registers the battle services, reads the map's ground file, and
 * makes from it both the level and the injection that carries the battle's rules. The teams and
 * the exit are set on the injection before the pair is returned.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Lessons.FirstBattle;

/// <summary>Brings a new player straight onto the field, before there is a profile.</summary>
public sealed class BattleTutorialLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const string OldTutorialKey = "OLD_TUTORIAL";

    public override IEnumerator Perform() => BattleLoadingOperation.LoadScene(servicesProvider, progressFactor, SetUp);

    private (LevelConfig, BattleInjection) SetUp()
    {
        // The same name serves to load the ground and as the level's name. Any value other than 0
        // picks tutorial_final.
        string map = servicesProvider.Require<IPreferences>().GetInt(OldTutorialKey) == 0 ? "tutorial2_final" : "tutorial_final";
        servicesProvider.Register(
            new DeadUnitsReviver(servicesProvider.Require<IAudioPlayer>(), chooseHeroToReviveController: null),
            GameData.Battle
        );
        // No full info controller is given, so only the short card has one here.
        servicesProvider.Register(
            new HeroInfoDisplay(
                servicesProvider.Require<IHeroShortInfoController>(),
                fullInfoController: null,
                servicesProvider.Require<IHeroesStorage>()
            ),
            GameData.Battle
        );
        GroundJson ground = GroundJson.Load(World.current.resources.content, map);
        // Parts missing from the map become empty lists or an empty string, so SetTeams below gets
        // no null.
        LevelConfig level = new()
        {
            levelName = map,
            player = ground.playerUnits ?? [],
            enemy = ground.enemyUnits ?? [],
            startTeam = ground.startTeam ?? "",
        };
        // The talks are passed on as raw JSON text, or null if the map has none.
        BattleTutorialInjection injection = new(servicesProvider.Require<IHeroesRepository>())
        {
            scenarioSpeech = ground.scenarioSpeech?.GetRawText(),
        };
        injection.SetTeams(level.player, level.enemy);
        injection.SetBattleExit(servicesProvider.Require<IBattleRegimeExit>());
        return (level, injection);
    }
}
