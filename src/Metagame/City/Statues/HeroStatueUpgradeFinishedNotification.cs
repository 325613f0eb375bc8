using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.City.Statues;

public interface IHeroStatueUpgradeFinishedNotification
{
    /// <param name="activatedCallback">Called when the player has read all messages that wait.</param>
    void Activate(Action? activatedCallback);
}

/// <summary>
/// Tells how high heroes may rise now that their statue has grown. What happens while the player is away or in a window waits until he sees
/// the town.
/// </summary>
public sealed class HeroStatueUpgradeFinishedNotification : ListeningObject, IHeroStatueUpgradeFinishedNotification
{
    private readonly IMessageDialog messageDialog;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly IHeroesRepository heroesRepository;
    private readonly IHeroesMaxLevelsProvider maxLevelsProvider;
    private readonly IInterpreter interpreter;
    private readonly Queue<string> messages = [];
    private bool activated;
    private bool isShowing;
    private Action? notificationShownCallback;

    public HeroStatueUpgradeFinishedNotification(
        ICityBuildingStructure buildingsStructure,
        IMessageDialog messageDialog,
        IWidgetsStatusProvider widgetsStatusProvider,
        IHeroesRepository heroesRepository,
        IHeroesMaxLevelsProvider maxLevelsProvider,
        IInterpreter interpreter
    )
    {
        (this.messageDialog, this.widgetsStatusProvider, this.heroesRepository) = (messageDialog, widgetsStatusProvider, heroesRepository);
        (this.maxLevelsProvider, this.interpreter) = (maxLevelsProvider, interpreter);
        Listen(
            () => buildingsStructure.OnBuildingUpgradeFinished += UpgradeFinished,
            () => buildingsStructure.OnBuildingUpgradeFinished -= UpgradeFinished
        );
        Listen(() => widgetsStatusProvider.OnWidgetBecameTop += BecameTop, () => widgetsStatusProvider.OnWidgetBecameTop -= BecameTop);
    }

    public void Activate(Action? activatedCallback)
    {
        activated = true;
        if (messages.Count == 0)
        {
            activatedCallback?.Invoke();
            return;
        }
        notificationShownCallback = activatedCallback;
        TryShowNotification();
    }

    private void UpgradeFinished(ICityBuilding building)
    {
        if (
            building.action != CityBuilderAction.HeroesLevels
            || StatueHeroes.Of(building.name, heroesRepository, interpreter) is not { } heroes
        )
            return;
        messages.Enqueue(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_HERO_STATUE_UPGRADE_FINISHED"),
                heroes.Names,
                maxLevelsProvider.GetHeroMaxLevel(heroes.FirstId)
            )
        );
        TryShowNotification();
    }

    private void BecameTop(IWidget widget)
    {
        if (widget is CityBuilderView)
        {
            isShowing = false; // a message whose place another one has taken is told again
            TryShowNotification();
        }
        else if (widget is ProgressView)
            activated = false; // the player leaves the town
    }

    private void TryShowNotification()
    {
        if (!activated || isShowing || widgetsStatusProvider.topWidget is not CityBuilderView || !messages.TryPeek(out string? message))
            return;
        isShowing = true;
        messageDialog.ShowMessage(message, () =>
        {
            isShowing = false;
            messages.Dequeue();
            if (messages.Count > 0)
            {
                TryShowNotification();
                return;
            }
            Action? shown = notificationShownCallback;
            notificationShownCallback = null;
            shown?.Invoke();
        });
    }
}

public sealed class HeroStatueNotificationAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IHeroStatueUpgradeFinishedNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.Activate(OnEventShown);
}
