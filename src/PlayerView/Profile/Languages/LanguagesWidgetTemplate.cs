/*
 * Builds the language window with one button for each language found in the text sheets, so a new
 * language there needs no change here. The object name of a button carries its language: the view
 * compares it to mark the current one, and a click sends it on.
 */
using Viruzurive.Common.Texts;

namespace Viruzurive.PlayerView.Profile.Languages;

internal sealed class LanguagesWidgetTemplate : ViewTemplate<LanguagesView>
{
    public override string path => "Metagame/UI/Widgets/LanguagesWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("LanguagesWidget", parent, 520);
        window.AddTitle("settings/ID_LANGUAGES_TITLE");
        Button[] buttons =
        [
            .. TextSheets.LanguagesOf(window.top.world.resources.content).Select(language => AddLanguage(window.content, language)),
        ];
        Button done = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        LanguagesView view = window.top.Add(
            new LanguagesView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                languageButtons = buttons,
            }
        );
        foreach (Button button in buttons)
            button.clicked = () => view.OnLanguageButtonClick(button.sceneObject.name);
        // Goes through Close and not CloseInstantly, because only Close raises the event that
        // leads back to the settings.
        done.clicked = view.Close;
        return window.top;
    }

    private static Button AddLanguage(Transform content, string language)
    {
        Button card = content.AddCard(name: language);
        // The key is made from the language: "fr" gives settings/ID_fr_NAME, so each language
        // needs such a text.
        card.transform.AddText(TextStyles.Heading, $"settings/ID_{language}_NAME", new(.5f));
        return card;
    }
}
