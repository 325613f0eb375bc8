using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Revival;

namespace Viruzurive.Metagame.Lessons.FirstBattle;

/// <summary>Brings a new player straight onto the field, before there is a profile.</summary>
public sealed class BattleTutorialLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private const string OldTutorialKey = "OLD_TUTORIAL";

    public override IEnumerator Perform() => BattleLoadingOperation.LoadScene(servicesProvider, progressFactor, SetUp);

    private (LevelConfig, BattleInjection) SetUp()
    {
        string map = servicesProvider.Require<IPreferences>().GetInt(OldTutorialKey) == 0 ? "tutorial2_final" : "tutorial_final";
        servicesProvider.Register(new DeadUnitsReviver(servicesProvider.Require<IAudioPlayer>(), chooseHeroToReviveController: null), GameData.Battle);
        GroundJson ground = GroundJson.Load(World.current.resources.content, map);
        LevelConfig level = new() { levelName = map, player = ground.playerUnits ?? [], enemy = ground.enemyUnits ?? [], startTeam = ground.startTeam ?? "" };
        return (level, new BattleTutorialInjection { battleExit = servicesProvider.Require<IBattleRegimeExit>(), scenarioSpeech = ground.scenarioSpeech?.GetRawText() });
    }
}
