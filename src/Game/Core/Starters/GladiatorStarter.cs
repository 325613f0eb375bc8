/*
 * Loads what a gladiator battle needs and then starts it. The constructor registers the battle's
 * injection, StepsFor lists the loading operations, and GetDataLoadingOperations turns that list
 * into operations for the base loader. When the data is there, DoPostLoadDataActions starts the
 * game and then the heroes' sounds.
 */
using Viruzurive.Game.Core.Loading;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Metagame.BattleSetup;
using Viruzurive.Game.Metagame.BattleSetup.Pause;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Core.Starters;

public class GladiatorStarter : DataLoader
{
    private readonly IGladiatorBattleConfig battleConfig;

    public GladiatorStarter(IGameServicesProvider servicesProvider, float progressFactor, IGladiatorBattleConfig battleConfig) : base(servicesProvider, progressFactor)
    {
        this.battleConfig = battleConfig;
        // Goes under GameData.Battle, the same data that the two spell book steps below are given.
        servicesProvider.Register(battleConfig.battleInjection, GameData.Battle);
    }

    /// <summary>
    /// The lambdas are static and capture nothing: services and share reach them only when Create
    /// makes the operations.
    /// </summary>
    internal static LoadingStep[] StepsFor(IGladiatorBattleConfig battleConfig) =>
    [
        new(0, static (services, share) => new PauseLoadingOperation(services, share)),
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.Battle, share)),
        new(.05f, static (services, share) => new SpellBookLoadingOperation(services, GameData.Battle, share)),
        new("BattleLoadingOperation", 1) { isFixed = true },
    ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor) =>
        StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider)
    {
        battleConfig.battleInjection.StartGame();
        BattleStarter.StartHeroesSounds(provider);
    }
}
