namespace Motor;

public sealed class AnimatorStates : EngineObject;
