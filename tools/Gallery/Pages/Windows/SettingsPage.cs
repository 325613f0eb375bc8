/*
 * Fills the settings window with sample values and opens it last, so that it appears complete.
 * Music gets 1 and sounds 0, so that the two buttons differ.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Settings;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class SettingsPage : WindowPage
{
    public override string name => "settings";

    protected override void Open(Stage stage, Transform canvas)
    {
        ISettingsView view = Make<ISettingsView>(stage, "Metagame/UI/Widgets/SettingsWidget", canvas);
        view.SetUserID("3f0c2a44-9d1b-4e0a-8f53-7be1c1d0a2f6");
        view.ShowOffers(comics: true, guide: true);
        view.SetMusicButton(1);
        view.SetSoundsButton(0);
        view.SetRemindersButton(true);
        // Program sets the table and its language before it builds a page, so this is the language
        // asked for.
        view.SetCurrentLanguage(Localization.table!.language);
        view.SetScreen(stage.machine.screen);
        view.SetUserSocialNetworkState(Localization.Loc("remote_saves/ID_SAVES_FOLDER_NAME"), null);
        view.ShowReceiptRequiredItem(visible: true, active: true);
        view.Open();
    }
}
