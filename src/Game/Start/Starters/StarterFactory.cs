/*
 * Constructs the DataLoader for each stage of the game, from the common data to the kinds of
 * battle. The methods start nothing: the caller gets a new loader, made with the services and
 * share of progress it passed in. Only CreateCity chooses between two loaders, by opensMenu and
 * the state of GameFlow.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Makes the starters of the game. A test puts its own in their place.</summary>
public class StarterFactory
{
    /// <summary>Whether the menu of battles is shown in the town's place, until the player goes on from there into the town.</summary>
    public bool opensMenu { get; set; }

    public virtual DataLoader CreateCommon(IGameServicesProvider services, float progressFactor) =>
        new CommonDataLoader(services, progressFactor);

    /// <returns>None to begin without the first battle.</returns>
    public virtual DataLoader? CreateBattleTutorial(IGameServicesProvider services, float progressFactor) =>
        new BattleTutorialStarter(services, progressFactor);

    public virtual DataLoader CreateBattleInProgress(IGameServicesProvider services, float progressFactor, Action<bool> cancelled) =>
        new BattleInProgressStarter(services, progressFactor, cancelled);

    public virtual DataLoader CreateStartComics(IGameServicesProvider services, float progressFactor, Action shown) =>
        new StartComicsLoader(services, progressFactor, shown);

    /// <summary>
    /// The pattern "is not { hasOpenedTown: true }" also holds for null. With opensMenu set, the
    /// menu is therefore made both when there is no GameFlow instance and when its hasOpenedTown is
    /// false. Once that is true the city is made, although opensMenu itself isn't changed here.
    /// </summary>
    public virtual DataLoader CreateCity(IGameServicesProvider services, bool loadMetagameData, float progressFactor) =>
        opensMenu && GameFlow.Instance is not { hasOpenedTown: true }
            ? new MenuStarter(services, loadMetagameData, progressFactor)
            : new CityStarter(services, loadMetagameData, progressFactor);

    public virtual DataLoader CreateWarmode(IGameServicesProvider services, bool loadMetagameData, float progressFactor) =>
        new WarmodeStarter(services, loadMetagameData, progressFactor);

    public virtual DataLoader CreateBattle(IGameServicesProvider services, IBattleConfig battleConfig, float progressFactor) =>
        new BattleStarter(services, battleConfig, progressFactor);

    public virtual DataLoader CreateColliseum(IGameServicesProvider services, IColliseumBattleConfig battleConfig, float progressFactor) =>
        new ColliseumStarter(services, progressFactor, battleConfig);

    public virtual DataLoader CreateGladiator(IGameServicesProvider services, IGladiatorBattleConfig battleConfig, float progressFactor) =>
        new GladiatorStarter(services, progressFactor, battleConfig);
}
