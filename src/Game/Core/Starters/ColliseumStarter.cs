/*
 * Loads a coliseum battle and starts it. The constructor registers the battle's injection, the
 * base class runs the operations made from StepsFor one after another, and StartGame is called on
 * the injection at the end.
 */
using Viruzurive.Game.Core.Loading;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Metagame.BattleSetup;
using Viruzurive.Game.Metagame.BattleSetup.Pause;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Core.Starters;

public class ColliseumStarter : DataLoader
{
    private readonly IColliseumBattleConfig battleConfig;

    public ColliseumStarter(IGameServicesProvider servicesProvider, float progressFactor, IColliseumBattleConfig battleConfig) : base(servicesProvider, progressFactor)
    {
        this.battleConfig = battleConfig;
        // Done on construction, so the injection is in the container before LoadData makes the
        // first operation.
        servicesProvider.Register(battleConfig.battleInjection, GameData.Battle);
    }

    /// <summary>
    /// The static lambdas capture nothing and get services and share as arguments, so the list can
    /// be made without a container.
    /// </summary>
    internal static LoadingStep[] StepsFor(IColliseumBattleConfig battleConfig) =>
    [
        new(0, static (services, share) => new PauseLoadingOperation(services, share)),
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.Battle, share)),
        new(.05f, static (services, share) => new SpellBookLoadingOperation(services, GameData.Battle, share)),
        new("BattleColliseumLoadingOperation", 0),
        new("ChooseHeroLoadingOperation", 0),
        new("ChoosePassiveLoadingOperation", 0),
        new("BattleLoadingOperation", 1) { isFixed = true },
    ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor) =>
        StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    /// <summary>
    /// LoadData calls this after OnDataLoaded, so listeners hear of the end of loading before the
    /// game starts.
    /// </summary>
    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => battleConfig.battleInjection.StartGame();
}
