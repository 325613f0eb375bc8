/*
 * Shows the reminder toast, made by its class and not through an interface, with looked-up words
 * and "bettina" passed along.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ReminderPage : WindowPage
{
    public override string name => "reminder";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<ReminderToast>(stage, "Metagame/UI/Prefabs/ReminderToast", canvas)
            .Say(Localization.Loc("notifications/ID_HEROES_READY"), "bettina");
}
