using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.Core.Dialogs;

/// <summary>Asks for a typed word before something that can't be undone.</summary>
public interface IConfirmationDialog
{
    void Show(string headerId, string messageId, Action<bool>? confirmedCallback);
}

public sealed class ConfirmationDialog : Widget, IConfirmationDialog
{
    private string confirmWord = "";
    private Action<bool>? resultCallback;
    private bool lastDialogResult;

    public required LocalizedText headerLabel { get; init; }

    /// <summary>The message, which names the word to type in its place "{VALUE}".</summary>
    public required LocalizedText messageLabel { get; init; }
    public required TextField inputField { get; init; }
    public required Button acceptButton { get; init; }

    /// <summary>Pictures on the accept button that change their look with it.</summary>
    public ChangeMaterialImage[] acceptButtonImages { get; init; } = [];

    public void SetConfirmWord(string word)
    {
        confirmWord = word;
        messageLabel.SetParameter("VALUE", word);
    }

    public void Show(string headerId, string messageId, Action<bool>? confirmedCallback) =>
        WhenFree(() =>
        {
            inputField.text = "";
            ActivateAcceptButton(false);
            headerLabel.key = headerId;
            messageLabel.key = messageId;
            resultCallback = confirmedCallback;
            Open();
            world.keyboard.Give(inputField);
        });

    public void InputValueChanged() => ActivateAcceptButton(inputField.text == confirmWord);

    public void ActivateAcceptButton(bool activated)
    {
        acceptButton.interactable = activated;
        foreach (ChangeMaterialImage image in acceptButtonImages)
            image.SetEnabled(activated);
    }

    /// <summary>Clicks are ignored while the dialog closes, because it has its answer.</summary>
    public void OnDialogButtonClicked(bool confirmed)
    {
        if (isLeaving)
            return;
        lastDialogResult = confirmed;
        Close();
    }

    protected override void OnBecameInactive()
    {
        (Action<bool>? callback, bool result) = (resultCallback, lastDialogResult);
        (resultCallback, lastDialogResult) = (null, false);
        callback?.Invoke(result);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        inputField.changed = null;
    }
}
