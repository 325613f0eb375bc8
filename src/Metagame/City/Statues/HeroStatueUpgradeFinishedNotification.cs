/*
 * Turns each finished upgrade of a heroes' statue into a message and keeps it in a queue until the
 * player has read it. If the town is open at that moment, the news queue is asked to run Activate;
 * otherwise the message waits until the auto event at the end calls the same method. Both ways
 * empty the one queue, so it doesn't matter which comes first.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.City.Statues;

public interface IHeroStatueUpgradeFinishedNotification
{
    /// <param name="activatedCallback">Called when the player has read all messages that wait.</param>
    void Activate(Action? activatedCallback);
}

/// <summary>
/// Tells how high heroes may rise now that their statue has grown. What happens while the player is away waits for him in the town.
/// </summary>
public sealed class HeroStatueUpgradeFinishedNotification : ListeningObject, IHeroStatueUpgradeFinishedNotification
{
    private readonly IMessageDialog messageDialog;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly IHeroesRepository heroesRepository;
    private readonly IHeroesMaxLevelsProvider maxLevelsProvider;
    private readonly IInterpreter interpreter;
    private readonly NewsQueue news;
    private readonly Queue<string> messages = [];

    public HeroStatueUpgradeFinishedNotification(
        ICityBuildingStructure buildingsStructure,
        IMessageDialog messageDialog,
        IWidgetsStatusProvider widgetsStatusProvider,
        IHeroesRepository heroesRepository,
        IHeroesMaxLevelsProvider maxLevelsProvider,
        IInterpreter interpreter,
        NewsQueue news
    )
    {
        (this.messageDialog, this.widgetsStatusProvider, this.heroesRepository) = (messageDialog, widgetsStatusProvider, heroesRepository);
        (this.maxLevelsProvider, this.interpreter, this.news) = (maxLevelsProvider, interpreter, news);
        Listen(
            () => buildingsStructure.OnBuildingUpgradeFinished += UpgradeFinished,
            () => buildingsStructure.OnBuildingUpgradeFinished -= UpgradeFinished
        );
    }

    public void Activate(Action? activatedCallback)
    {
        // A message leaves the queue only when it has been read; then the method calls itself for
        // the next. If two upgrades have each added Activate to the news, the first run shows both
        // messages, and the second finds none and calls back at once.
        if (messages.TryPeek(out string? message))
            messageDialog.ShowMessage(message, () =>
            {
                messages.Dequeue();
                Activate(activatedCallback);
            });
        else
            activatedCallback?.Invoke();
    }

    private void UpgradeFinished(ICityBuilding building)
    {
        if (building.action != CityBuilderAction.HeroesLevels)
            return;
        IHero[] heroes = [.. StatueHeroes.Of(building.name, heroesRepository)],
            raised = [.. heroes.Where(hero => maxLevelsProvider.IsRaisedByStatue(hero.id))];
        if (heroes.Length == 0)
            return;
        // If no hero counts as raised by the statue, all of its heroes are named. Either way
        // raised[0] exists below, and his maximum stands for the whole group.
        if (raised.Length == 0)
            raised = heroes;
        // The text is completed now, so a message that waits keeps the level that held when the
        // statue grew.
        messages.Enqueue(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_HERO_STATUE_UPGRADE_FINISHED"),
                StatueHeroes.Name(raised, interpreter),
                maxLevelsProvider.GetHeroMaxLevel(raised[0].id)
            )
        );
        if (widgetsStatusProvider.IsWidgetOpened(nameof(CityBuilderView)))
            news.Add(Activate);
    }
}

public sealed class HeroStatueNotificationAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IHeroStatueUpgradeFinishedNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// OnEventShown runs after the last message has been read, or at once if none waits.
    /// </summary>
    protected override void RunEvent() => notification.Activate(OnEventShown);
}
