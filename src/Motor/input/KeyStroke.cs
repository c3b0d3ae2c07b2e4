namespace Motor;

/// <summary>One thing done on the keyboard: a key went down or up, or, without a key, text was typed.</summary>
internal readonly record struct KeyStroke(Key Key, bool Down, string Text);
