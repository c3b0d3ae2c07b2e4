namespace Brenk;

/// <summary>A tag within a rich text: where it begins, how many letters it has, what it does, and what it says about that.</summary>
readonly record struct InlineTag(int Index, int Length, int Code, string Argument = "", InlineSprite Sprite = default);

/// <summary>A small picture between the words, still or moving.</summary>
readonly record struct InlineSprite(string SpriteName, float Width, float Height, int Frame);
