namespace Assets.Scripts.Audio;

public sealed class PLAudioService : Component, IService;
