namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class ProgressDialogTemplate : ViewTemplate<ProgressDialog>
{
    public override string path => "Metagame/UI/Dialogs/ProgressDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ProgressDialog", parent, 520);
        window.AddSign("hourglass");
        Label description = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Description");
        Bar bar = window.content.AddBar("accept");
        window.top.Add(
            new ProgressDialog
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true,
                animatedPart = window.animatedPart,
                descriptionLabel = description,
                progressLabel = bar.AddBarText(),
                progressBar = bar.filling,
            }
        );
        return window.top;
    }
}
