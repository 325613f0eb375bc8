/*
 * Shows the choice of languages, with the one of the loaded text table marked as current before
 * the view opens. The table must already be there.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Languages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class LanguagesPage : WindowPage
{
    public override string name => "languages";

    protected override void Open(Stage stage, Transform canvas)
    {
        ILanguagesView view = Make<ILanguagesView>(stage, "Metagame/UI/Widgets/LanguagesWidget", canvas);
        view.SetCurrentLanguage(Localization.table!.language);
        view.Open();
    }
}
