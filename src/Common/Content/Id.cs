namespace Viruzurive.Common.Content;

/// <summary>The name of a record of one kind, so that a hero's id is never taken for a spell's and a check finds every dead one.</summary>
public readonly record struct Id<TKind>(string Text)
{
    public bool isEmpty => string.IsNullOrEmpty(Text);
    public override string ToString() => Text;
}
