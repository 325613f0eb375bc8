/*
 * Builds the settings window in code: first the rows and buttons, then the SettingsView that
 * refers to them, and last the click handlers. The order matters, because the view's required
 * properties need finished controls and the handlers are methods of the finished view. The account
 * row is built by AddNetwork, which wires its own button. What the controls show is filled in
 * later through the view's setters.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

internal sealed class SettingsWidgetTemplate : ViewTemplate<SettingsView>
{
    public override string path => "Metagame/UI/Widgets/SettingsWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("SettingsWidget", parent, 620);
        window.AddTitle("settings/ID_TITLE");
        SwitchableButton music = window.content.AddSettingSwitch("music", "settings/ID_MUSIC"),
            sounds = window.content.AddSettingSwitch("sound", "settings/ID_SOUNDS"),
            reminders = window.content.AddSettingSwitch("hourglass", "settings/ID_REMINDERS");
        Button language = window.content.AddSettingRow("language", "settings/ID_LANGUAGE").AddButton(ButtonKind.Second);
        SwitchableButton fullScreen = window.content.AddSettingSwitch("corners", "settings/ID_FULL_SCREEN");
        SocialNetworkItem network = AddNetwork(window.content);
        // The row is kept as a variable because ReceiptRequiredItem is added to its object below,
        // while the check box is only a part of it.
        Transform receipts = window.content.AddSettingRow("letter", "settings/ID_RECEIPTS");
        // The box is the empty frame and the mark is a child drawn in it. Only the mark is handed
        // to ReceiptRequiredItem as its checkMark, so the frame can stay while the mark changes.
        Image box = receipts.AddPicture("field/check/off", name: "Check"),
            mark = box.transform.AddPicture("field/check/on", name: "Mark");
        // The button is added to the box's own object, so the picture has to catch the pointer for
        // it.
        box.blocksPointer = true;
        Button receiptCheck = box.sceneObject.Add<Button>();

        Row player = window.content.AddRow(8, "Player");
        // This text carries the USERID parameter that SettingsView.SetUserID fills in.
        Label id = player.transform.AddText(TextStyles.Quiet, "settings/ID_USER_ID").Taking(share: 1);
        Label copied = player.transform.AddText(TextStyles.Quiet, "settings/ID_USER_ID_COPIED");
        Button copy = player.transform.AddButton(ButtonKind.Second, "settings/ID_USER_ID_COPY");
        Row toRead = window.AddButtons(),
            others = window.AddButtons();
        Button help = toRead.transform.AddButton(ButtonKind.Second, "settings/ID_HELP_BUTTON");
        Button comics = toRead.transform.AddButton(ButtonKind.Second, "settings/ID_COMICS_BUTTON");
        Button privacy = toRead.transform.AddButton(ButtonKind.Second, "settings/ID_PRIVACY_BUTTON");
        Button info = others.transform.AddButton(ButtonKind.Second, "settings/ID_INFO_BUTTON");
        Button clear = others.transform.AddButton(ButtonKind.Second, "settings/ID_CLEAR_PROGRESS_BUTTON");
        // Help and comics are passed as scene objects, since the view only shows or hides them;
        // their clicks are connected below. The language button is passed together with its
        // caption, because SetCurrentLanguage changes the caption's key.
        SettingsView view = window.top.Add(
            new SettingsView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                musicButton = music,
                soundsButton = sounds,
                remindersButton = reminders,
                fullScreenButton = fullScreen,
                languageButton = language,
                languageButtonText = language.Label().Get<LocalizedText>(),
                socialNetworkItem = network,
                receiptItem = receipts.sceneObject.Add(new ReceiptRequiredItem { checkMark = mark.sceneObject }),
                comicsButton = comics.sceneObject,
                helpButton = help.sceneObject,
                userIdLabel = id.Get<LocalizedText>(),
                userIdCopiedLabel = copied.sceneObject,
            }
        );
        window.AddClose(view.Close);
        // Each handler is assigned, not added, so a button has a single one and a later assignment
        // would replace it. The full-screen button gets none here: SettingsView.SetScreen assigns
        // it, because its handler belongs to a Screen that may not exist.
        music.button.clicked = view.OnMusicButtonClick;
        sounds.button.clicked = view.OnSoundsButtonClick;
        reminders.button.clicked = view.OnRemindersButtonClick;
        language.clicked = view.OnLanguageButtonClick;
        receiptCheck.clicked = view.RequireRecipeItemClick;
        info.clicked = view.OnInfoButtonClick;
        help.clicked = view.OnHelpButtonClick;
        comics.clicked = view.OnComicsButtonClick;
        privacy.clicked = view.OnGDPRButtonClick;
        clear.clicked = view.OnClearProgressButtonClick;
        copy.clicked = view.OnCopyUserIdButtonClick;
        return window.top;
    }

    /// <summary>
    /// Builds the account row and returns its component, which SettingsView needs as
    /// socialNetworkItem.
    /// </summary>
    private static SocialNetworkItem AddNetwork(Transform content)
    {
        Row row = content.AddRow(12, "Account").Taking(height: KitSettings.RowHeight);
        row.transform.AddIcon("map");
        Label header = row.transform.AddText(TextStyles.Label, "settings/ID_SOCIAL_NETWORK_HEADER").Taking(share: 1);
        // The name and the "not connected" text are both created in the same row;
        // SocialNetworkItem.FillWith then leaves just one of them active.
        Label user = row.transform.AddText(TextStyles.Quiet, align: new(1, .5f));
        Label nobody = row.transform.AddText(TextStyles.Quiet, "settings/ID_SOCIAL_NETWORK_NOT_CONNECTED", new(1, .5f));
        Button action = row.transform.AddButton(ButtonKind.Second, "default/ID_CONNECT_SOCIAL_NETWORK_BUTTON");
        // The component sits on the row's own object, so when FillWith switches that object off,
        // the whole row goes, icon and button included.
        SocialNetworkItem item = row.sceneObject.Add(
            new SocialNetworkItem
            {
                socialNetworkHeaderLabelParams = header.Get<LocalizedText>(),
                actionButton = action,
                socialNetworkButtonLabel = action.Label().Get<LocalizedText>(),
                userSocialNetworkNameLabel = user,
                userSocialNetworkNotConnectedLabel = nobody.sceneObject,
            }
        );
        action.clicked = item.ActionButtonClicked;
        return item;
    }
}
